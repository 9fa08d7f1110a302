import 'tsx/cjs';
import { readFileSync } from 'node:fs';
import type { ExpoConfig } from 'expo/config';
import {
  withDialogColors,
  withFirebasePods,
  withLatestIntent,
  withNetworkClient,
  withOptionalCamera,
  withPatches,
  withReleaseSettings,
} from './nativePlugins';
import { createPalettes, readBuildSettings } from './settings';
import { locales } from './src/i18n/locales';
import { permissionReasons } from './src/i18n/permissionReasons';

const settings = readBuildSettings(process.env);
const palettes = createPalettes(settings);
const icon = process.env.APP_ICON || './assets/icon.png';
/** iPhones cut the icon to this shape on the home screen, but not where they start the app. */
const iconRound = process.env.APP_ICON_ROUND || process.env.APP_ICON || './assets/iconRound.png';

/** Uploads what makes the crash reports of released builds readable. */
const { SENTRY_ORG: organization, SENTRY_PROJECT: project } = process.env;
const crashReportUploads: [string, object][] = project ? [['@sentry/react-native', { organization, project }]] : [];

/**
 * What the App Store would otherwise ask with each upload. What the app stores is encrypted by a package, and not only by
 * the system: in France, that takes a declaration.
 */
const { ENCRYPTION_CODE: encryptionCode } = process.env;
const encryption = encryptionCode && {
  ITSAppUsesNonExemptEncryption: encryptionCode !== 'none',
  ITSEncryptionExportComplianceCode: encryptionCode === 'none' ? undefined : encryptionCode,
};

/** Why the app asks for permissions, as the language's catalog has it. */
function readPermissionReasons(locale: string) {
  const catalog = JSON.parse(readFileSync(`${__dirname}/src/i18n/catalogs/${locale}.json`, 'utf8'));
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
    // Who has none needs no such right for the app.
    associatedDomains: settings.associatedDomains.length
      ? settings.associatedDomains.map((domain) => `applinks:${domain}`)
      : undefined,
    infoPlist: { ...readPermissionReasons('en'), ...encryption },
  },
  android: {
    package: settings.appId,
    versionCode: settings.buildNumber,
    googleServicesFile: process.env.GOOGLE_SERVICES_ANDROID,
    adaptiveIcon: { foregroundImage: icon },
    permissions: ['android.permission.CAMERA'],
    blockedPermissions: [
      // The calendar's own form adds events.
      'android.permission.READ_CALENDAR',
      'android.permission.WRITE_CALENDAR',
      // The app shows no advertisements.
      'com.google.android.gms.permission.AD_ID',
      'android.permission.ACCESS_ADSERVICES_AD_ID',
      'android.permission.ACCESS_ADSERVICES_ATTRIBUTION',
      // Only the development tools draw over other apps.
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
    // Icons are there from the first moment on.
    [
      'expo-font',
      { fonts: ['node_modules/@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialIcons.ttf'] },
    ],
    // A choice in the system's settings takes effect when somebody comes back to the app.
    ['expo-localization', { supportedLocales: locales, allowDynamicLocaleChangesAndroid: false }],
    ['expo-notifications', { icon: process.env.NOTIFICATION_ICON || './assets/notification.png' }],
    // All apps that are made from this one would open the links with which development begins.
    ['expo-dev-client', { addGeneratedScheme: !settings.isRelease }],
    ['expo-secure-store', { faceIDPermission: false }],
    [
      'expo-splash-screen',
      {
        backgroundColor: palettes.light.background,
        dark: { backgroundColor: palettes.dark.background },
        image: icon,
        // Android cuts it round, like the icon in the launcher.
        android: { imageWidth: 288 },
        ios: { image: iconRound },
      },
    ],
    // Otherwise the payment page is gone once somebody has left the app and comes back by its icon.
    ['expo-web-browser', { experimentalLauncherActivity: true }],
    ...(settings.hasFirebase ? ['@react-native-firebase/app'] : []),
    ...(settings.isRelease ? crashReportUploads : []),
  ],
  experiments: { reactCompiler: true },
  extra: { settings, palettes },
};

export default [
  withDialogColors(palettes.dark.primary),
  withPatches,
  withNetworkClient,
  withFirebasePods,
  withLatestIntent,
  withOptionalCamera,
  ...(settings.isRelease ? [withReleaseSettings] : []),
].reduce((done, plugin) => plugin(done), config);
