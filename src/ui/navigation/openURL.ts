import { SAFE_URL_SCHEME } from '@/data/texts/safeLinks';
import { buildSettings } from '@/platform/buildSettings';
import { appLinkPrefix } from '@/platform/links';
import { openExternally, openInAppBrowser } from '@/platform/opener';

const webUrlPattern = /^https?:\/\/[^\s/?#]+\.\p{L}[\p{L}\d-]+(:\d+)?([/?#]|$)/iu;

/** Opens web URLs in the in-app browser, and email addresses and phone numbers with the system. */
export async function openURLEmbedded(url: string): Promise<void> {
  try {
    if (webUrlPattern.test(url)) await openInAppBrowser(encodeUrl(url));
    else if (SAFE_URL_SCHEME.test(url)) await openExternally(url);
  } catch {
    // No app can open the URL, so nothing happens.
  }
}

/** Opens a URL with the system's default app, such as the browser or the phone app. */
export async function openURLExternally(url: string): Promise<void> {
  if (!SAFE_URL_SCHEME.test(url)) return;
  try {
    await openExternally(url.startsWith('tel:') ? getPhoneNumberUrl(url) : url);
  } catch {
    // No app can open the URL, so nothing happens.
  }
}

/** Returns the path of a web URL that is a page of the app. */
export function getPathInApp(url: string): string | undefined {
  const [, path = ''] = /^https?:\/\/[^/]*(\/.*)$/i.exec(url) ?? [];
  const isOwn = path.startsWith('/suite') && buildSettings.associatedDomains.map(getHost).includes(getHost(url));
  return isOwn ? path : undefined;
}

const getHost = (address: string) => getDomainFromUrl(address).toLowerCase();

/** Opens web links to pages of the app in the app, and all other URLs like `openURLEmbedded`. */
export async function openURLInAppOrEmbedded(url: string): Promise<void> {
  const path = getPathInApp(url);
  if (!path) return openURLEmbedded(url);
  try {
    await openExternally(appLinkPrefix + path.slice(1));
  } catch {
    // No app can open the URL, so nothing happens.
  }
}

/** Removes the spaces from a "tel:" URL, because phone apps don't accept them. */
export const getPhoneNumberUrl = (address: string) => address.replaceAll(' ', '');

/**
 * Returns the host of a URL without "www.". Ignores a user name, which can look like a host:
 * "https://work.example@evil.example" returns "evil.example".
 */
export function getDomainFromUrl(url: string): string {
  const [authority = ''] = url.replace(/^https?:\/\//i, '').split(/[/\\?#]/);
  return authority.replace(/^.*@/, '').replace(/^www\./i, '');
}

/** Adds "http://" to a URL without a scheme. */
export function prependHttp(text: string): string {
  const [beginning = ''] = text.split('.');
  return beginning.includes('://') || SAFE_URL_SCHEME.test(text) ? text : `http://${text}`;
}

/** Encodes invalid characters, but keeps existing escape sequences, because signed URLs would break otherwise. */
function encodeUrl(url: string): string {
  return encodeURI(url).replace(/%25(?=[\da-f]{2})/gi, '%');
}
