import { dismissBrowser, openBrowserAsync, WebBrowserPresentationStyle } from 'expo-web-browser';
import { Linking, Platform } from 'react-native';
import { subscribeAppState } from '@/platform/appState';
import { buildSettings } from '@/platform/buildSettings';
import { device } from '@/platform/device';
import { linkRoot, subscribeToLinks } from '@/platform/links';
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

/** The return link may come a moment after the browser was closed, or after the app came to the front. */
const LATE_LINK_MILLISECONDS = 1000;

export const openUntilReturn: Opener['openUntilReturn'] = (url) =>
  new Promise((resolve) => {
    const finish = (link?: string) => {
      endLinks();
      resolve(link);
    };
    const endLinks = subscribeToLinks((link) => {
      if (!isReturnLink(link)) return;
      if (Platform.OS === 'ios') dismissBrowser();
      finish(link);
    });
    const wait = async () => {
      const { type } = await openBrowserAsync(url, sheet);
      // Android answers as soon as the browser stands open.
      if (type === 'opened') await comeToFront();
      setTimeout(finish, LATE_LINK_MILLISECONDS);
    };
    wait().catch(() => finish());
  });

/** The app's own pages have links that begin alike. */
function isReturnLink(link: string): boolean {
  return link.startsWith(returnLink) && !/^\/*suite\b/.test(link.slice(returnLink.length));
}

function comeToFront(): Promise<void> {
  return new Promise((resolve) => {
    let hasLeft = false;
    const end = subscribeAppState((appState) => {
      if (appState !== 'active') hasLeft = true;
      else if (hasLeft) {
        end();
        resolve();
      }
    });
  });
}

export const openAppStorePage: Opener['openAppStorePage'] = async (iosAppStoreId) => {
  const page =
    Platform.OS === 'android'
      ? `market://details?id=${device.appId}`
      : `itms-apps://apps.apple.com/app/id${iosAppStoreId}`;
  await Linking.openURL(page).catch(() => undefined);
};

export const openAppSettings: Opener['openAppSettings'] = () => Linking.openSettings();
