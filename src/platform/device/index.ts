import { applicationId, nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import Constants from 'expo-constants';
import { modelName, osName, osVersion, platformApiLevel } from 'expo-device';
import { getCalendars, getLocales } from 'expo-localization';
import { buildSettings } from '@/platform/buildSettings';
import type { Device } from './types';

const { expoConfig } = Constants;

/** In Expo Go, `expo-application` returns the version of Expo Go, so the app's configuration is the fallback. */
export const device: Device = {
  model: modelName ?? '',
  osName: osName ?? '',
  osVersion: osVersion ?? '',
  androidApiLevel: platformApiLevel ?? undefined,
  appVersion: nativeApplicationVersion ?? expoConfig?.version ?? '',
  buildNumber: Number(nativeBuildVersion ?? expoConfig?.android?.versionCode ?? 1),
  appId: applicationId ?? buildSettings.appId,
  getPreferredLocales: () => getLocales().map((locale) => locale.languageTag),
  showLanguage: () => undefined,
  getTimezoneId: () => getCalendars()[0].timeZone ?? undefined,
  getRegion: () => getLocales()[0].regionCode ?? undefined,
};
