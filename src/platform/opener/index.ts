import { dismissBrowser, openBrowserAsync, WebBrowserPresentationStyle } from 'expo-web-browser';
import { Linking, Platform } from 'react-native';
import { untilAway, untilInFront } from '@/platform/appState';
import { coverPage } from '@/platform/backKey';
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

/** Duration in which a browser page closes. */
const CLOSING_MILLISECONDS = 1000;

const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/** Closes the in-app browser. On Android, any deep link closes it too, and `dismissBrowser` may then never resolve. */
const closePage = () => Promise.race([dismissBrowser(), pause(CLOSING_MILLISECONDS)]).catch(() => undefined);

/**
 * Opens the in-app browser. Registered as an overlay, because iOS closes it without an event when the modal below it
 * closes.
 */
async function openPage(url: string) {
  const uncover = coverPage(() => closePage());
  try {
    const result = await openBrowserAsync(url, sheet);
    if (result.type !== 'locked') return result;
    // If iOS couldn't present a page, the library opens no other one until that is dismissed. Fixed in expo-web-browser 58.
    await closePage();
    return await openBrowserAsync(url, sheet);
  } finally {
    uncover();
  }
}

/** Enough for a page to open. */
const OPENING_MILLISECONDS = 1000;

let lastOpening = 0;

export const openInAppBrowser: Opener['openInAppBrowser'] = async (url) => {
  // A double tap opens one page.
  if (Date.now() - lastOpening < OPENING_MILLISECONDS) return;
  lastOpening = Date.now();
  await openPage(url);
};

export const returnLink: Opener['returnLink'] = linkRoot;

/** Stops waiting for the page that was opened last. */
let endWait: () => void = () => undefined;

export const openUntilReturn: Opener['openUntilReturn'] = async (url, returnAddress = returnLink) => {
  // Close the previous page: it covers the app, so if the user could open another one, it is gone anyway.
  await closePage();
  endWait();
  const returned = await new Promise<string | undefined>((resolve) => {
    const endLinks = subscribeToLinks((link) => {
      if (link.startsWith(returnAddress) && !isPageLink(link)) end(link);
    });
    const end = (link?: string) => {
      endLinks();
      resolve(link);
    };
    endWait = end;
    openUntilClosed(url).then(
      () => end(),
      () => end(),
    );
  });
  if (returned) await closePage();
  return returned;
};

/** The return link may arrive shortly after the browser has closed or the app has become active. */
const LATE_LINK_MILLISECONDS = 1000;

async function openUntilClosed(url: string): Promise<void> {
  const { type } = await openPage(url);
  if (type === 'opened') {
    // On Android, the promise resolves when the browser opens, not when it closes.
    await untilAway();
    await untilInFront();
  }
  await pause(LATE_LINK_MILLISECONDS);
}

/** Whether a link opens a page of the app, instead of returning from a web page. */
const isPageLink = (link: string) => /^\/*suite\b/.test(link.slice(returnLink.length));

export const openAppStorePage: Opener['openAppStorePage'] = async (iosAppStoreId) => {
  const page =
    Platform.OS === 'android'
      ? `market://details?id=${device.appId}`
      : `itms-apps://apps.apple.com/app/id${iosAppStoreId}`;
  await Linking.openURL(page).catch(() => undefined);
};

export const openAppSettings: Opener['openAppSettings'] = () => Linking.openSettings();
