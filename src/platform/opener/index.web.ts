import { showConfirmation } from '@/platform/dialogs';
import { getLook } from '@/platform/host/look';
import type { Opener } from './types';

const WINDOW_CHECK_INTERVAL = 250;

/** Browsers refuse a window that opens too long after the tap; a tap on the question opens it for sure. */
function openWindow(url: string, features?: string): Promise<Window | undefined> {
  const opened = window.open(url, '_blank', features);
  if (opened) return Promise.resolve(opened);
  const { texts } = getLook();
  return new Promise((resolve) => {
    showConfirmation({
      title: new URL(url).host,
      text: url,
      buttonNoLabel: texts.cancel,
      buttonYesLabel: texts.ok,
      onButtonNoPress: () => resolve(undefined),
      onButtonYesPress: () => resolve(window.open(url, '_blank', features) ?? undefined),
    });
  });
}

export const openInAppBrowser: Opener['openInAppBrowser'] = async (url) => {
  const opened = await openWindow(url);
  // A page from outside must not steer this one.
  if (opened) opened.opener = null;
};

export const openWithSystem: Opener['openWithSystem'] = async (url) => {
  const { origin, protocol } = new URL(url, window.location.href);
  if (protocol.startsWith('http') && origin !== window.location.origin) await openInAppBrowser(url);
  else window.location.assign(url);
};

export const returnLink: Opener['returnLink'] = `${window.location.origin}/return`;

export const openUntilReturn: Opener['openUntilReturn'] = async (url) => {
  const opened = await openWindow(url, 'popup,width=480,height=720');
  return new Promise((resolve) => {
    const check = () => {
      if (!opened || opened.closed) return resolve(undefined);
      const link = readAddress(opened);
      if (!link?.startsWith(returnLink)) return setTimeout(check, WINDOW_CHECK_INTERVAL);
      opened.close();
      resolve(link);
    };
    check();
  });
};

/** The address can be read only once the window is back on a page of this app. */
function readAddress(opened: Window): string | undefined {
  try {
    return opened.location.href;
  } catch {
    return undefined;
  }
}

/** In the browser the newest version is the one that loads. */
export const openAppStorePage: Opener['openAppStorePage'] = async () => window.location.reload();

export const openAppSettings: Opener['openAppSettings'] = async () => {
  throw new Error('A browser has no settings for a single app.');
};
