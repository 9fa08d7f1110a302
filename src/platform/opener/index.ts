import { openAuthSessionAsync, openBrowserAsync, WebBrowserPresentationStyle } from 'expo-web-browser';
import { Linking, Platform } from 'react-native';
import { buildSettings } from '@/platform/buildSettings';
import { device } from '@/platform/device';
import { linkRoot } from '@/platform/links';
import type { Opener } from './types';

const sheet = {
  presentationStyle: WebBrowserPresentationStyle.FORM_SHEET,
  controlsColor: buildSettings.colorHumanAccent,
  enableDefaultShareMenuItem: false,
  createTask: false,
};

export const openWithSystem: Opener['openWithSystem'] = async (url) => {
  await Linking.openURL(url);
};

export const openInAppBrowser: Opener['openInAppBrowser'] = async (url) => {
  await openBrowserAsync(url, sheet);
};

export const returnLink: Opener['returnLink'] = linkRoot;

export const openUntilReturn: Opener['openUntilReturn'] = async (url) => {
  const result = await openAuthSessionAsync(url, returnLink, sheet);
  return result.type === 'success' ? result.url : undefined;
};

export const openAppStorePage: Opener['openAppStorePage'] = async (iosAppStoreId) => {
  const page =
    Platform.OS === 'android'
      ? `market://details?id=${device.appId}`
      : `itms-apps://apps.apple.com/app/id${iosAppStoreId}`;
  await Linking.openURL(page).catch(() => undefined);
};

export const openAppSettings: Opener['openAppSettings'] = () => Linking.openSettings();
