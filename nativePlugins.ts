import { appendFileSync } from 'node:fs';
import {
  type ConfigPlugin,
  withAndroidManifest,
  withDangerousMod,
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
