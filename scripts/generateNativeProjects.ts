/**
 * Generates the Android and iOS projects for development and for the stores in temporary folders, and checks that they
 * contain what the systems and stores require.
 */
import { execFile } from 'node:child_process';
import { cpSync, mkdtempSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { promisify } from 'node:util';
import './ownExpo';

/** Settings for the release build. They are written to `.env`, which only builds for devices and stores read. */
const settings = {
  NETWORK_ID: 'work',
  APP_NAME: 'Harbor Workspaces',
  APP_ID: 'app.workspace.demo',
  URL_SCHEME: 'work',
  ASSOCIATED_DOMAINS: 'work.example',
  API_ADDRESS: 'https://work.example',
  WEB_SOCKET_ADDRESS: 'wss://work.example',
  WEBSITE_ADDRESS: 'https://work.example',
  HOSTED_WEB_ADDRESS: 'https://{subdomain}.work.example',
  BUILD_NUMBER: '7',
  SENTRY_PROJECT: 'workspace',
  GOOGLE_SERVICES_ANDROID: 'google-services.json',
  GOOGLE_SERVICES_IOS: 'GoogleService-Info.plist',
  NOTIFICATION_ICON: 'assets/notification.png',
  ENCRYPTION_CODE: 'declared',
};

const manifest = 'android/app/src/main/AndroidManifest.xml';
const application = 'android/app/src/main/java/app/workspace/demo/MainApplication.kt';
const mainActivity = 'android/app/src/main/java/app/workspace/demo/MainActivity.kt';
const infoPlist = 'ios/HarborWorkspaces/Info.plist';
const appDelegate = 'ios/HarborWorkspaces/AppDelegate.swift';
const entitlements = 'ios/HarborWorkspaces/HarborWorkspaces.entitlements';

/** Texts that a generated file must or must not contain, in development and in release builds. */
const expectations: [file: string, text: string, development: boolean, release: boolean][] = [
  // iOS requires apps to use scenes. React Native then starts in the scene delegate, after Firebase.
  [infoPlist, 'EXExpoAppSceneDelegate', true, true],
  [appDelegate, 'factory.startReactNative(', false, false],
  [appDelegate, 'FirebaseApp.configure()', false, true],
  [infoPlist, 'NSMotionUsageDescription', true, true],
  [infoPlist, '<string>MaterialIcons.ttf</string>', true, true],
  [entitlements, 'associated-domains', false, true],
  ['node_modules/react-native-image-crop-picker/ios/src/ImageCropPicker.mm', '[lock lock]', false, false],
  ['ios/Podfile', '$RNFirebaseAnalyticsWithoutAdIdSupport = true', true, true],
  [manifest, 'gms.permission.AD_ID" tools:node="remove"', true, true],
  [manifest, 'SYSTEM_ALERT_WINDOW" tools:node="remove"', false, true],
  [manifest, 'hardware.camera" android:required="false"', true, true],
  [manifest, 'hardware.camera.autofocus" android:required="false"', true, true],
  [manifest, 'exp+workspace-app', true, false],
  ['android/app/src/main/res/values/styles.xml', '<item name="colorAccent">@color/colorPrimary', true, true],
  ['android/app/src/main/res/values-night/colors.xml', 'name="colorPrimary"', true, true],
  [application, 'import com.facebook.react.modules.network.OkHttpClientProvider\n', true, true],
  [application, 'OkHttpClientFactory { createHttpClient(this) }', true, true],
  [application, 'private fun createHttpClient(application: Application)', true, true],
  [mainActivity, 'if (savedInstanceState != null) intent = Intent()\n    super.onCreate(', true, true],
  [mainActivity, 'setIntent(intent)', true, true],
  [infoPlist, '<string>declared</string>', false, true],
  // Both stores reject a build number that was used before.
  [infoPlist, '<string>7</string>', false, true],
  ['android/app/build.gradle', 'versionCode 7', false, true],
  // Builds in an IDE must use the release settings.
  ['ios/.xcode.env', 'export APP_RELEASE=1', false, true],
  ['android/build.gradle', "environment 'APP_RELEASE', '1'", false, true],
  ['android/app/build.gradle', 'sentry.gradle', false, true],
];

async function generate(environment: { APP_RELEASE?: string; EXPO_NO_DOTENV?: string }): Promise<string[]> {
  const folder = mkdtempSync(join(tmpdir(), 'native-projects-'));
  try {
    for (const name of [
      'app.config.ts',
      'assets',
      'nativePlugins.ts',
      'package-lock.json',
      'package.json',
      'patches',
      'scripts',
      'buildSettings.ts',
      'src',
      'tsconfig.json',
    ])
      cpSync(name, join(folder, name), { recursive: true });
    symlinkSync(resolve('node_modules'), join(folder, 'node_modules'));
    writeFileSync(
      join(folder, '.env'),
      Object.entries(settings)
        .map((setting) => setting.join('='))
        .join('\n'),
    );
    writeFileSync(join(folder, settings.GOOGLE_SERVICES_ANDROID), '{}');
    writeFileSync(join(folder, settings.GOOGLE_SERVICES_IOS), '<plist version="1.0"><dict/></plist>');

    await promisify(execFile)('expo', ['prebuild', '--no-install'], {
      cwd: folder,
      env: { ...process.env, ...environment },
    });
    return expectations.flatMap(([file, text, ...expected]) => {
      const isExpected = expected[environment.APP_RELEASE ? 1 : 0];
      if (readFileSync(join(folder, file), 'utf8').includes(text) === isExpected) return [];
      return `${file} ${isExpected ? 'must contain' : 'must not contain'} ${text}`;
    });
  } finally {
    rmSync(folder, { recursive: true });
  }
}

async function main() {
  const [development, release] = await Promise.all([generate({}), generate({ APP_RELEASE: '1', EXPO_NO_DOTENV: '0' })]);
  for (const fault of development) console.error(`Development project: ${fault}`);
  for (const fault of release) console.error(`Release project: ${fault}`);
  process.exitCode = development.length + release.length && 1;
}

main().catch((error: Error) => {
  console.error(error.message);
  process.exitCode = 1;
});
