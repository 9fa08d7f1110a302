import { applicationId, nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import Constants from 'expo-constants';
import { modelName, osName, osVersion, platformApiLevel } from 'expo-device';
import { getCalendars, getLocales } from 'expo-localization';
import { buildSettings } from '@/platform/buildSettings';
import type { Device } from './types';

const { expoConfig } = Constants;

/** Expo's own app for development has no version of ours: there the build's configuration tells it. */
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
