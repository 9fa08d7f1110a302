import Constants from 'expo-constants';
import { buildSettings } from '@/platform/buildSettings';
import type { Device } from './types';

const { expoConfig } = Constants;

/** Reads the version from the app's configuration, because nothing is installed in a browser. */
export const device: Device = {
  model: 'Browser',
  osName: 'Web',
  osVersion: '',
  appVersion: expoConfig?.version ?? '',
  buildNumber: expoConfig?.android?.versionCode ?? 1,
  appId: buildSettings.appId,
  getPreferredLocales: () => [...navigator.languages],
  showLanguage: (locale) => {
    document.documentElement.lang = locale;
  },
  getTimezoneId: () => new Intl.DateTimeFormat().resolvedOptions().timeZone,
  getRegion: () => new Intl.Locale(navigator.language).region,
};
