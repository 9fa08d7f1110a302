import { dismissBrowser, openBrowserAsync, WebBrowserPresentationStyle } from 'expo-web-browser';
import { Linking, Platform } from 'react-native';
import { getAppState, subscribeAppState } from '@/platform/appState';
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

let isWaiting = false;

export const openUntilReturn: Opener['openUntilReturn'] = async (url, returnAddress = returnLink) => {
  // The browser covers the app: only a second tap in the moment before it stands open comes here.
  if (isWaiting) return undefined;
  isWaiting = true;
  const returned = await new Promise<string | undefined>((resolve) => {
    const endLinks = subscribeToLinks((link) => {
      if (link.startsWith(returnAddress) && !isPageLink(link)) end(link);
    });
    const end = (link?: string) => {
      endLinks();
      resolve(link);
    };
    openUntilClosed(url).then(
      () => end(),
      () => end(),
    );
  });
  isWaiting = false;
  // On Android the link itself closes the browser. One that the user has closed can't be closed again.
  if (returned && Platform.OS === 'ios') dismissBrowser().catch(() => undefined);
  return returned;
};

/** The return link may come a moment after the browser was closed, or after the app came to the front. */
const LATE_LINK_MILLISECONDS = 1000;

async function openUntilClosed(url: string): Promise<void> {
  const { type } = await openBrowserAsync(url, sheet);
  // Android answers as soon as the browser stands open.
  if (type === 'opened') await comeToFront();
  await new Promise((resolve) => setTimeout(resolve, LATE_LINK_MILLISECONDS));
}

/** The app's own pages have links that begin alike. */
const isPageLink = (link: string) => /^\/*suite\b/.test(link.slice(returnLink.length));

function comeToFront(): Promise<void> {
  return new Promise((resolve) => {
    let hasLeft = getAppState() !== 'active';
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
