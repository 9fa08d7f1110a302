import { dismissBrowser, openBrowserAsync, WebBrowserPresentationStyle } from 'expo-web-browser';
import { Linking, Platform } from 'react-native';
import { waitUntilActive, waitUntilInactive } from '@/platform/appState';
import { registerOverlay } from '@/platform/backButton';
import { buildSettings } from '@/platform/buildSettings';
import { device } from '@/platform/device';
import { appLinkPrefix, subscribeToLinks } from '@/platform/links';
import type { Opener } from './types';

const browserSheetOptions = {
  presentationStyle: WebBrowserPresentationStyle.FORM_SHEET,
  controlsColor: buildSettings.colorHumanAccent,
  enableDefaultShareMenuItem: false,
  createTask: false,
};

export const openExternally: Opener['openExternally'] = async (url) => {
  await Linking.openURL(url);
};

/** Duration in which a browser page closes. */
const CLOSING_MILLISECONDS = 1000;

const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/** Closes the in-app browser. On Android, any deep link closes it too, and `dismissBrowser` may then never resolve. */
const closeInAppBrowser = () => Promise.race([dismissBrowser(), wait(CLOSING_MILLISECONDS)]).catch(() => undefined);

/**
 * Opens the in-app browser. Registered as an overlay, because iOS closes it without an event when the modal below it
 * closes.
 */
async function openBrowserPage(url: string) {
  const unregisterOverlay = registerOverlay(() => closeInAppBrowser());
  try {
    const result = await openBrowserAsync(url, browserSheetOptions);
    if (result.type !== 'locked') return result;
    // If iOS couldn't present a page, the library opens no other one until that is dismissed. Fixed in expo-web-browser 58.
    await closeInAppBrowser();
    return await openBrowserAsync(url, browserSheetOptions);
  } finally {
    unregisterOverlay();
  }
}

/** Enough for a page to open. */
const OPENING_MILLISECONDS = 1000;

let lastOpening = 0;

export const openInAppBrowser: Opener['openInAppBrowser'] = async (url) => {
  // Ignore the second tap of a double tap.
  if (Date.now() - lastOpening < OPENING_MILLISECONDS) return;
  lastOpening = Date.now();
  await openBrowserPage(url);
};

export const appRedirectUrl: Opener['appRedirectUrl'] = appLinkPrefix;

/** Cancels waiting for a redirect from the page that was opened last. */
let cancelRedirectWait: () => void = () => undefined;

export const openUntilRedirect: Opener['openUntilRedirect'] = async (url, redirectUrl = appRedirectUrl) => {
  // Close the previous page. It covers the app, so if the user could open another page, the previous one isn't visible
  // any more.
  await closeInAppBrowser();
  cancelRedirectWait();
  const returned = await new Promise<string | undefined>((resolve) => {
    const endLinks = subscribeToLinks((link) => {
      if (link.startsWith(redirectUrl) && !isLinkToAppPage(link)) end(link);
    });
    const end = (link?: string) => {
      endLinks();
      resolve(link);
    };
    cancelRedirectWait = end;
    openUntilClosed(url).then(
      () => end(),
      () => end(),
    );
  });
  if (returned) await closeInAppBrowser();
  return returned;
};

/** The return link may arrive shortly after the browser has closed or the app has become active. */
const LATE_LINK_MILLISECONDS = 1000;

async function openUntilClosed(url: string): Promise<void> {
  const { type } = await openBrowserPage(url);
  if (type === 'opened') {
    // On Android, the promise resolves when the browser opens, not when it closes.
    await waitUntilInactive();
    await waitUntilActive();
  }
  await wait(LATE_LINK_MILLISECONDS);
}

/** Whether a link opens a page of the app, instead of returning from a web page. */
const isLinkToAppPage = (link: string) => /^\/*suite\b/.test(link.slice(appRedirectUrl.length));

export const openAppUpdate: Opener['openAppUpdate'] = async (iosAppStoreId) => {
  const page =
    Platform.OS === 'android'
      ? `market://details?id=${device.appId}`
      : `itms-apps://apps.apple.com/app/id${iosAppStoreId}`;
  await Linking.openURL(page).catch(() => undefined);
};

export const openAppSettings: Opener['openAppSettings'] = () => Linking.openSettings();
