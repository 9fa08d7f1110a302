import { getDialogSettings } from '@/platform/dialogHost/dialogSettings';
import { showConfirmation } from '@/platform/dialogs';
import type { Opener } from './types';

const WINDOW_CHECK_INTERVAL = 250;

/**
 * Opens a window. Browsers block this if it happens too long after a tap; the user is then asked first, since the tap
 * on "OK" allows it.
 */
async function openWindow(url: string, features?: string): Promise<Window | undefined> {
  const opened = window.open(url, '_blank', features);
  if (opened) return opened;
  const { texts } = getDialogSettings();
  const { host, origin, pathname } = new URL(url);
  const confirmation = { title: host, text: origin + pathname, buttonNoLabel: texts.cancel, buttonYesLabel: texts.ok };
  return ((await showConfirmation(confirmation)) && window.open(url, '_blank', features)) || undefined;
}

export const openInAppBrowser: Opener['openInAppBrowser'] = async (url) => {
  const opened = await openWindow(url);
  // Prevent the page from navigating this one (reverse tabnabbing).
  if (opened) opened.opener = null;
};

export const openExternally: Opener['openExternally'] = async (url) => {
  const { origin, pathname, protocol } = new URL(url, window.location.href);
  // Only URLs under `/suite` belong to the app: `npm start` serves other pages on the same origin.
  const isOwnPage = origin === window.location.origin && pathname.startsWith('/suite');
  if (protocol.startsWith('http') && !isOwnPage) await openInAppBrowser(url);
  else window.location.assign(url);
};

/** Static page that posts its URL to the window that opened it, and closes. */
export const appRedirectUrl: Opener['appRedirectUrl'] = `${window.location.origin}/return.html`;

let openedWindow: Window | undefined;

export const openUntilRedirect: Opener['openUntilRedirect'] = async (url, redirectUrl = appRedirectUrl) => {
  // Close the previous window, which may be hidden behind this one.
  openedWindow?.close();
  const opened = await openWindow(url, 'popup,width=480,height=720');
  openedWindow = opened;
  if (!opened) return undefined;
  return new Promise((resolve) => {
    const end = (link?: string) => {
      window.removeEventListener('message', listen);
      clearInterval(closing);
      resolve(link);
    };
    const listen = ({ data, origin }: MessageEvent) => {
      if (origin === window.location.origin && String(data).startsWith(redirectUrl)) end(data);
    };
    window.addEventListener('message', listen);
    let wasClosed = false;
    const closing = setInterval(() => {
      // Wait one more interval, because the message of a closed window may still arrive.
      if (wasClosed) end();
      wasClosed = opened.closed;
    }, WINDOW_CHECK_INTERVAL);
  });
};

/** Reloads the page, which loads the newest version. */
export const openAppUpdate: Opener['openAppUpdate'] = async () => window.location.reload();

export const openAppSettings: Opener['openAppSettings'] = async () => {
  throw new Error('A browser has no settings for a single app.');
};
