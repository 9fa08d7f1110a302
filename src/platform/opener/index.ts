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

/** Enough for a page to close. */
const CLOSING_MILLISECONDS = 1000;

const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/** On Android it closes with whatever leads back to the app. Of one that has gone already there may be no answer. */
const closePage = () => Promise.race([dismissBrowser(), pause(CLOSING_MILLISECONDS)]).catch(() => undefined);

/** An iPhone closes the page along with the dialog beneath it, and tells nobody: what closes the dialog closes it first. */
async function openPage(url: string) {
  const uncover = coverPage(() => closePage());
  try {
    return await openBrowserAsync(url, sheet);
  } finally {
    uncover();
  }
}

export const openInAppBrowser: Opener['openInAppBrowser'] = async (url) => {
  await openPage(url);
};

export const returnLink: Opener['returnLink'] = linkRoot;

/** Ends the wait for the page that was opened last. */
let endWait: () => void = () => undefined;

export const openUntilReturn: Opener['openUntilReturn'] = async (url, returnAddress = returnLink) => {
  // It covers the app, so whoever opens another has lost it.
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

/** The return link may come a moment after the browser was closed, or after the app came to the front. */
const LATE_LINK_MILLISECONDS = 1000;

async function openUntilClosed(url: string): Promise<void> {
  const { type } = await openPage(url);
  if (type === 'opened') {
    // Android answers as soon as the browser stands open.
    await untilAway();
    await untilInFront();
  }
  await pause(LATE_LINK_MILLISECONDS);
}

/** The app's own pages have links that begin alike. */
const isPageLink = (link: string) => /^\/*suite\b/.test(link.slice(returnLink.length));

export const openAppStorePage: Opener['openAppStorePage'] = async (iosAppStoreId) => {
  const page =
    Platform.OS === 'android'
      ? `market://details?id=${device.appId}`
      : `itms-apps://apps.apple.com/app/id${iosAppStoreId}`;
  await Linking.openURL(page).catch(() => undefined);
};

export const openAppSettings: Opener['openAppSettings'] = () => Linking.openSettings();
