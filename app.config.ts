import 'tsx/cjs';
import { readFileSync } from 'node:fs';
import type { ExpoConfig } from 'expo/config';
import { readBuildSettings } from './buildSettings';
import {
  withAndroidHttpClient,
  withDialogColors,
  withFirebasePods,
  withOnNewIntent,
  withOptionalCamera,
  withPatchedPackages,
  withReleaseSettings,
} from './nativePlugins';
import { locales } from './src/i18n/locales';
import { permissionReasons } from './src/i18n/permissionReasons';
import { createPalettes } from './src/ui/theme/createPalettes';

const settings = readBuildSettings(process.env);
const palettes = createPalettes(settings);
const icon = process.env.APP_ICON || './assets/icon.png';
/** iOS masks the icon on the home screen, but not on the splash screen. */
const roundIcon = process.env.APP_ICON_ROUND || process.env.APP_ICON || './assets/iconRound.png';

/** Source maps of release builds are uploaded, so that crash reports are readable. */
const { SENTRY_ORG: organization, SENTRY_PROJECT: project } = process.env;
const sentryPlugins: [string, object][] = project ? [['@sentry/react-native', { organization, project }]] : [];

/**
 * Export compliance, which the App Store would otherwise ask for with each upload. The app encrypts its storage with a
 * library instead of only iOS itself, which requires a declaration in France.
 */
const { ENCRYPTION_CODE: encryptionCode } = process.env;
const exportCompliance = encryptionCode && {
  ITSAppUsesNonExemptEncryption: encryptionCode !== 'none',
  ITSEncryptionExportComplianceCode: encryptionCode === 'none' ? undefined : encryptionCode,
};

/** Returns the reasons for permission requests in a language. */
function readPermissionReasons(locale: string) {
  const catalog = JSON.parse(readFileSync(`${__dirname}/src/i18n/translations/${locale}.json`, 'utf8'));
  return Object.fromEntries(Object.entries(permissionReasons).map(([name, { id }]) => [name, catalog[id]]));
}

const config: ExpoConfig = {
  name: settings.appName,
  slug: 'workspace-app',
  scheme: settings.urlScheme,
  version: settings.appVersion,
  orientation: 'default',
  userInterfaceStyle: 'automatic',
  primaryColor: palettes.light.primary,
  icon,
  platforms: ['android', 'ios', 'web'],
  locales: Object.fromEntries(
    locales.filter((locale) => locale !== 'en-GB').map((locale) => [locale, { ios: readPermissionReasons(locale) }]),
  ),
  ios: {
    bundleIdentifier: settings.appId,
    buildNumber: String(settings.buildNumber),
    supportsTablet: true,
    googleServicesFile: process.env.GOOGLE_SERVICES_IOS,
    // Omit the entitlement if there are no domains: it requires a matching provisioning profile.
    associatedDomains: settings.associatedDomains.length
      ? settings.associatedDomains.map((domain) => `applinks:${domain}`)
      : undefined,
    infoPlist: { ...readPermissionReasons('en'), ...exportCompliance },
  },
  android: {
    package: settings.appId,
    versionCode: settings.buildNumber,
    googleServicesFile: process.env.GOOGLE_SERVICES_ANDROID,
    adaptiveIcon: { foregroundImage: icon },
    permissions: ['android.permission.CAMERA'],
    blockedPermissions: [
      // Not needed, because events are added with the calendar app's own form.
      'android.permission.READ_CALENDAR',
      'android.permission.WRITE_CALENDAR',
      // The app has no ads.
      'com.google.android.gms.permission.AD_ID',
      'android.permission.ACCESS_ADSERVICES_AD_ID',
      'android.permission.ACCESS_ADSERVICES_ATTRIBUTION',
      // Only needed by the React Native development tools, which draw over other apps.
      ...(settings.isRelease ? ['android.permission.SYSTEM_ALERT_WINDOW'] : []),
    ],
    intentFilters: settings.associatedDomains.map((host) => ({
      action: 'VIEW',
      autoVerify: true,
      category: ['BROWSABLE', 'DEFAULT'],
      data: { scheme: 'https', host, pathPrefix: '/suite' },
    })),
  },
  web: { bundler: 'metro', output: 'single', favicon: icon },
  plugins: [
    ['expo-build-properties', { ios: { useFrameworks: 'static', enableSceneSupport: true } }],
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
      },
    ],
    // Include the icon font in the native projects, so that icons are visible in the first frame.
    [
      'expo-font',
      { fonts: ['node_modules/@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialIcons.ttf'] },
    ],
    // Apply a language change in the system settings when the app becomes active.
    ['expo-localization', { supportedLocales: locales, allowDynamicLocaleChangesAndroid: false }],
    ['expo-notifications', { icon: process.env.NOTIFICATION_ICON || './assets/notification.png' }],
    // All apps built from this code have the same generated scheme, so links of the development tools could open any of
    // them.
    ['expo-dev-client', { addGeneratedScheme: !settings.isRelease }],
    ['expo-secure-store', { faceIDPermission: false }],
    [
      'expo-splash-screen',
      {
        backgroundColor: palettes.light.background,
        dark: { backgroundColor: palettes.dark.background },
        image: icon,
        // Android masks the image to a circle, as in the launcher.
        android: { imageWidth: 288 },
        ios: { image: roundIcon },
      },
    ],
    // Keep the payment page open when the user leaves the app and returns by its icon.
    ['expo-web-browser', { experimentalLauncherActivity: true }],
    ...(settings.hasFirebase ? ['@react-native-firebase/app'] : []),
    ...(settings.isRelease ? sentryPlugins : []),
  ],
  experiments: { reactCompiler: true },
  extra: { settings, palettes },
};

export default [
  withDialogColors(palettes.dark.primary),
  withPatchedPackages,
  withAndroidHttpClient,
  withFirebasePods,
  withOnNewIntent,
  withOptionalCamera,
  ...(settings.isRelease ? [withReleaseSettings] : []),
].reduce((done, plugin) => plugin(done), config);
