import { appendFileSync } from 'node:fs';
import {
  type ConfigPlugin,
  withAndroidManifest,
  withDangerousMod,
  withMainActivity,
  withMainApplication,
  withPodfile,
  withProjectBuildGradle,
} from 'expo/config-plugins';

/*
 * What the native projects need beyond the settings that Expo knows.
 */

/** Firebase is linked into every build; beside static frameworks its packages have to come from CocoaPods. */
export const withFirebasePods: ConfigPlugin = (config) =>
  withPodfile(config, (podfile) => {
    podfile.modResults.contents = [
      '$RNFirebaseDisableSPM = true',
      // The app shows no advertisements.
      '$RNFirebaseAnalyticsWithoutAdIdSupport = true',
      podfile.modResults.contents,
    ].join('\n');
    return podfile;
  });

/** Google Play would hide the app from tablets that have no camera at the back. */
export const withOptionalCamera: ConfigPlugin = (config) =>
  withAndroidManifest(config, (android) => {
    android.modResults.manifest['uses-feature'] = ['android.hardware.camera', 'android.hardware.camera.autofocus'].map(
      (name) => ({ $: { 'android:name': name, 'android:required': 'false' } }),
    );
    return android;
  });

/**
 * Android keeps a connection that has died without a word, and each request on it hangs, for about a quarter of an hour.
 * With pings it is given up, and another one takes its place.
 */
export const withConnectionPings: ConfigPlugin = (config) =>
  withMainApplication(config, (application) => {
    application.modResults.contents = application.modResults.contents
      .replace(
        'import com.facebook.react.PackageList\n',
        `$&import com.facebook.react.modules.network.OkHttpClientFactory
import com.facebook.react.modules.network.OkHttpClientProvider
import java.util.concurrent.TimeUnit
`,
      )
      .replace(
        'super.onCreate()\n',
        `$&    OkHttpClientProvider.setOkHttpClientFactory(OkHttpClientFactory {
      OkHttpClientProvider.createClientBuilder(this).pingInterval(10, TimeUnit.SECONDS).build()
    })
`,
      );
    return application;
  });

/**
 * Android gives the app's window what opened it first, a link or a push, whenever it makes the window anew. What comes
 * later it only tells, and nobody hears it while the app's code is still on its way, after the system had ended the app.
 */
export const withLatestIntent: ConfigPlugin = (config) =>
  withMainActivity(config, (activity) => {
    activity.modResults.contents = activity.modResults.contents
      .replace('import android.os.Build\n', 'import android.content.Intent\nimport android.os.Build\n')
      .replace(
        '    super.onCreate(null)\n',
        '    if (savedInstanceState != null) intent = Intent()\n    super.onCreate(null)\n',
      )
      .replace(
        /}\s*$/,
        `
  override fun onNewIntent(intent: Intent) {
    super.onNewIntent(intent)
    setIntent(intent)
  }
}
`,
      );
    return activity;
  });

/**
 * The settings are read again while a project is built, and an IDE knows nothing of the shell: a project that was
 * generated for the stores asks for released settings itself, and fails without them.
 */
export const withReleaseSettings: ConfigPlugin = (config) => {
  const android = withProjectBuildGradle(config, (gradle) => {
    gradle.modResults.contents += `
allprojects {
  tasks.withType(Exec).configureEach { environment 'APP_RELEASE', '1' }
}
`;
    return gradle;
  });
  return withDangerousMod(android, [
    'ios',
    (ios) => {
      appendFileSync(`${ios.modRequest.platformProjectRoot}/.xcode.env`, 'export APP_RELEASE=1\n');
      return ios;
    },
  ]);
};
