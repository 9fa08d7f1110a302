import { SAFE_URL_SCHEME } from '@/data/texts/safeLinks';
import { buildSettings } from '@/platform/buildSettings';
import { appLinkPrefix } from '@/platform/links';
import { openInAppBrowser, openWithSystem } from '@/platform/opener';

const webUrlPattern = /^https?:\/\/[^\s/?#]+\.\p{L}[\p{L}\d-]+(:\d+)?([/?#]|$)/iu;

/** Opens a web address over the app, and mail addresses and phone numbers in the app of the phone that handles them. */
export async function openURLEmbedded(url: string): Promise<void> {
  try {
    if (webUrlPattern.test(url)) await openInAppBrowser(encodeUrl(url));
    else if (SAFE_URL_SCHEME.test(url)) await openWithSystem(url);
  } catch {
    // Nothing on the phone opens it: the tap stays without effect.
  }
}

/** Leaves the choice of the app to the system: the browser for a web address, the dialler for a phone number. */
export async function openURLWithSystem(url: string): Promise<void> {
  if (!SAFE_URL_SCHEME.test(url)) return;
  try {
    await openWithSystem(url.startsWith('tel:') ? getPhoneNumberUrl(url) : url);
  } catch {
    // As above.
  }
}

/** The path of a web address that leads into the app. */
export function getPathInApp(url: string): string | undefined {
  const [, path = ''] = /^https?:\/\/[^/]*(\/.*)$/i.exec(url) ?? [];
  const isOwn = path.startsWith('/suite') && buildSettings.associatedDomains.map(getHost).includes(getHost(url));
  return isOwn ? path : undefined;
}

const getHost = (address: string) => getDomainFromUrl(address).toLowerCase();

/** Web links into the app open there, all others like `openURLEmbedded`. */
export async function openURLInAppOrEmbedded(url: string): Promise<void> {
  const path = getPathInApp(url);
  if (!path) return openURLEmbedded(url);
  try {
    await openWithSystem(appLinkPrefix + path.slice(1));
  } catch {
    // As above.
  }
}

/** Diallers take "tel:" addresses without the spaces that people write. */
export const getPhoneNumberUrl = (address: string) => address.replaceAll(' ', '');

/** The host that an address leads to: what stands before an "@" only looks like one. */
export function getDomainFromUrl(url: string): string {
  const [authority = ''] = url.replace(/^https?:\/\//i, '').split(/[/\\?#]/);
  return authority.replace(/^.*@/, '').replace(/^www\./i, '');
}

/** Makes a web address of a host name as people write it; what has a scheme stays as it is. */
export function prependHttp(text: string): string {
  const [beginning = ''] = text.split('.');
  return beginning.includes('://') || SAFE_URL_SCHEME.test(text) ? text : `http://${text}`;
}

/** Escapes what an address may not hold and leaves the escapes that it has: signed addresses break otherwise. */
function encodeUrl(url: string): string {
  return encodeURI(url).replace(/%25(?=[\da-f]{2})/gi, '%');
}
