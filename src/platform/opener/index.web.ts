import { ask } from '@/platform/dialogs';
import { getLook } from '@/platform/host/look';
import type { Opener } from './types';

const WINDOW_CHECK_INTERVAL = 250;

/** Browsers refuse a window that opens too long after the tap; a tap on the question opens it for sure. */
async function openWindow(url: string, features?: string): Promise<Window | undefined> {
  const opened = window.open(url, '_blank', features);
  if (opened) return opened;
  const { texts } = getLook();
  const { host, origin, pathname } = new URL(url);
  const question = { title: host, text: origin + pathname, buttonNoLabel: texts.cancel, buttonYesLabel: texts.ok };
  return ((await ask(question)) && window.open(url, '_blank', features)) || undefined;
}

export const openInAppBrowser: Opener['openInAppBrowser'] = async (url) => {
  const opened = await openWindow(url);
  // A page from outside must not steer this one.
  if (opened) opened.opener = null;
};

export const openWithSystem: Opener['openWithSystem'] = async (url) => {
  const { origin, pathname, protocol } = new URL(url, window.location.href);
  // Where the app is tried out, other pages may share its address.
  const isOwnPage = origin === window.location.origin && pathname.startsWith('/suite');
  if (protocol.startsWith('http') && !isOwnPage) await openInAppBrowser(url);
  else window.location.assign(url);
};

/** That page gives its address to the window that opened it, and closes. */
export const returnLink: Opener['returnLink'] = `${window.location.origin}/return.html`;

let waitedFor: Window | undefined;

export const openUntilReturn: Opener['openUntilReturn'] = async (url, returnAddress = returnLink) => {
  // It may still stand behind the app, forgotten.
  waitedFor?.close();
  const opened = await openWindow(url, 'popup,width=480,height=720');
  waitedFor = opened;
  if (!opened) return undefined;
  return new Promise((resolve) => {
    const end = (link?: string) => {
      window.removeEventListener('message', listen);
      clearInterval(closing);
      resolve(link);
    };
    const listen = ({ data, origin }: MessageEvent) => {
      if (origin === window.location.origin && String(data).startsWith(returnAddress)) end(data);
    };
    window.addEventListener('message', listen);
    let wasClosed = false;
    const closing = setInterval(() => {
      // The message of a page that has just closed may still be on its way.
      if (wasClosed) end();
      wasClosed = opened.closed;
    }, WINDOW_CHECK_INTERVAL);
  });
};

/** In the browser the newest version is the one that loads. */
export const openAppStorePage: Opener['openAppStorePage'] = async () => window.location.reload();

export const openAppSettings: Opener['openAppSettings'] = async () => {
  throw new Error('A browser has no settings for a single app.');
};
