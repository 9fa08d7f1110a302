import 'tsx/cjs';
import { readFileSync } from 'node:fs';
import type { ExpoConfig } from 'expo/config';
import { withPodfile } from 'expo/config-plugins';
import { createPalettes, readBuildSettings } from './settings';
import { LocaleKeys } from './src/i18n/locales';
import { permissionReasons } from './src/i18n/permissionReasons';

const settings = readBuildSettings(process.env);
const palettes = createPalettes(settings);
const icon = process.env.APP_ICON || './assets/icon.png';

const locales = Object.values(LocaleKeys);

/** Why the app asks for permissions, as the language's catalog has it. */
function readPermissionReasons(locale: string) {
  const catalog = JSON.parse(readFileSync(`${__dirname}/src/i18n/catalogs/${locale}.json`, 'utf8'));
  return Object.fromEntries(Object.entries(permissionReasons).map(([name, { id }]) => [name, catalog[id]]));
}

const config: ExpoConfig = {
  name: settings.appName,
  slug: 'workspace-app',
  scheme: settings.urlScheme,
  version: '1.0.0',
  orientation: 'default',
  userInterfaceStyle: 'automatic',
  icon,
  platforms: ['android', 'ios', 'web'],
  locales: Object.fromEntries(
    locales
      .filter((locale) => locale !== LocaleKeys.EN_GB)
      .map((locale) => [locale, { ios: readPermissionReasons(locale) }]),
  ),
  ios: {
    bundleIdentifier: settings.appId,
    buildNumber: '1',
    supportsTablet: true,
    googleServicesFile: process.env.GOOGLE_SERVICES_IOS,
    associatedDomains: settings.associatedDomains.map((domain) => `applinks:${domain}`),
    infoPlist: readPermissionReasons('en'),
  },
  android: {
    package: settings.appId,
    versionCode: 1,
    googleServicesFile: process.env.GOOGLE_SERVICES_ANDROID,
    adaptiveIcon: { foregroundImage: icon },
    permissions: ['android.permission.CAMERA'],
    // The calendar's own form adds events.
    blockedPermissions: ['android.permission.READ_CALENDAR', 'android.permission.WRITE_CALENDAR'],
    intentFilters: settings.associatedDomains.map((host) => ({
      action: 'VIEW',
      autoVerify: true,
      category: ['BROWSABLE', 'DEFAULT'],
      data: { scheme: 'https', host, pathPrefix: '/suite' },
    })),
  },
  web: { bundler: 'metro', output: 'single' },
  plugins: [
    ['expo-build-properties', { ios: { useFrameworks: 'static' } }],
    [
      'expo-calendar',
      {
        writeOnlyAccess: true,
        writeOnlyCalendarPermission: false,
        remindersPermission: false,
      },
    ],
    [
      'expo-location',
      {
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
        motionUsagePermission: false,
      },
    ],
    // A choice in the system's settings takes effect when somebody comes back to the app.
    ['expo-localization', { supportedLocales: locales, allowDynamicLocaleChangesAndroid: false }],
    ['expo-notifications', { icon: process.env.NOTIFICATION_ICON || './assets/notification.png' }],
    ['expo-secure-store', { faceIDPermission: false }],
    [
      'expo-splash-screen',
      {
        backgroundColor: palettes.light.background,
        dark: { backgroundColor: palettes.dark.background },
        image: icon,
        // Android cuts it round, like the icon in the launcher.
        android: { imageWidth: 288 },
      },
    ],
    // Otherwise the payment page is gone once somebody has left the app and comes back by its icon.
    ['expo-web-browser', { experimentalLauncherActivity: true }],
    ...(settings.hasFirebase ? ['@react-native-firebase/app'] : []),
  ],
  experiments: { reactCompiler: true },
  extra: { settings, palettes },
};

/** Firebase is linked into every build; beside static frameworks its packages have to come from CocoaPods. */
export default withPodfile(config, (podfile) => {
  podfile.modResults.contents = `$RNFirebaseDisableSPM = true\n${podfile.modResults.contents}`;
  return podfile;
});
