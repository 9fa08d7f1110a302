import { buildSettings } from '@/platform/buildSettings';
import { serverOrigin } from '@/platform/serverOrigin';

export const urlApi = `${buildSettings.apiAddress ?? serverOrigin}/api`;

/** Whether a URL points to the API. Don't load images from there: one with the sign-out URL would sign users out. */
export function isApiUrl(address: string): boolean {
  try {
    const api = new URL(urlApi);
    const { hostname, pathname } = new URL(address, api);
    return (
      hostname === api.hostname && decodeURIComponent(pathname).replace(/^\/+/, '/').startsWith(`${api.pathname}/`)
    );
  } catch {
    return false;
  }
}

/** Base URL of the WebSockets for chats and room displays. */
export const urlWs = buildSettings.webSocketAddress ?? serverOrigin.replace(/^http/, 'ws');

export const urlWebsite = buildSettings.websiteAddress ?? serverOrigin;

/** Web page with more integrations. If it is undefined, the app hides the link. */
export const integrationsUrl =
  buildSettings.integrationsAddress ?? (buildSettings.isRelease ? undefined : `${urlWebsite}/integrations`);

/** Base URL of Archilogic, which serves the floor plans. */
export const archilogicUrl = buildSettings.archilogicAddress ?? serverOrigin;

/** Returns the origin of an operator's own web pages, such as the payment page. */
export function getOperatorSiteUrl(subdomain: string): string {
  return (buildSettings.hostedWebAddress ?? serverOrigin).replace('{subdomain}', subdomain);
}
