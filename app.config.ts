import 'tsx/cjs';
import type { ExpoConfig } from 'expo/config';
import { withPodfile } from 'expo/config-plugins';
import { readBuildSettings } from './settings';

const settings = readBuildSettings(process.env);

const config: ExpoConfig = {
  name: settings.appName,
  slug: 'workspace-app',
  scheme: settings.urlScheme,
  version: '1.0.0',
  orientation: 'default',
  userInterfaceStyle: 'automatic',
  platforms: ['android', 'ios', 'web'],
  ios: {
    bundleIdentifier: settings.appId,
    buildNumber: '1',
    supportsTablet: true,
    googleServicesFile: process.env.GOOGLE_SERVICES_IOS,
    associatedDomains: settings.associatedDomains.map((domain) => `applinks:${domain}`),
    infoPlist: {
      NSCameraUsageDescription: 'Photos and videos that you take can be shown in your profile, your posts and chats.',
      NSMicrophoneUsageDescription: 'Videos that you take are recorded with sound.',
      NSPhotoLibraryUsageDescription: 'Photos that you choose can be shown in your profile, your posts and chats.',
    },
  },
  android: {
    package: settings.appId,
    versionCode: 1,
    googleServicesFile: process.env.GOOGLE_SERVICES_ANDROID,
    permissions: ['android.permission.CAMERA'],
    intentFilters: settings.associatedDomains.map((host) => ({
      action: 'VIEW',
      autoVerify: true,
      category: ['BROWSABLE', 'DEFAULT'],
      data: { scheme: 'https', host },
    })),
  },
  web: { bundler: 'metro', output: 'single' },
  plugins: [
    ['expo-build-properties', { ios: { useFrameworks: 'static' } }],
    [
      'expo-calendar',
      { calendarPermission: 'Your bookings and events can be added to your calendar.', remindersPermission: false },
    ],
    [
      'expo-location',
      {
        locationWhenInUsePermission: 'Some doors open only when you are near them.',
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
        motionPermission: false,
      },
    ],
    'expo-notifications',
    ['expo-secure-store', { faceIDPermission: false }],
    ...(settings.hasFirebase ? ['@react-native-firebase/app'] : []),
  ],
  experiments: { reactCompiler: true },
  extra: { settings },
};

/** Firebase is linked into every build; beside static frameworks its packages have to come from CocoaPods. */
export default withPodfile(config, (podfile) => {
  podfile.modResults.contents = `$RNFirebaseDisableSPM = true\n${podfile.modResults.contents}`;
  return podfile;
});
