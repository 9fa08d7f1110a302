import { buildSettings } from '@/platform/buildSettings';
import { serverOrigin } from '@/platform/serverOrigin';

/** Prefix of every REST path. */
export const urlApi = `${buildSettings.apiAddress ?? serverOrigin}/api`;

/**
 * Whether an address that somebody has written leads to the API: a picture from there would have each reader's device
 * ask for something in their name.
 */
export function isApiAddress(address: string): boolean {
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

/** Prefix of the chat socket and the room-display socket. */
export const urlWs = buildSettings.webSocketAddress ?? serverOrigin.replace(/^http/, 'ws');

/** Prefix of the web pages that the app opens with a one-time token. */
export const urlWebsite = buildSettings.websiteAddress ?? serverOrigin;

/** More services that a location can connect. A released app names its own page. */
export const urlIntegrations =
  buildSettings.integrationsAddress ?? (buildSettings.isRelease ? undefined : `${urlWebsite}/integrations`);

/** Prefix of what Archilogic knows of a location's floors. */
export const urlArchilogic = buildSettings.archilogicAddress ?? serverOrigin;

/** The origin of a network's own pages: the payment pages among them. */
export function getHostedWebAddress(subdomain: string): string {
  return (buildSettings.hostedWebAddress ?? serverOrigin).replace('{subdomain}', subdomain);
}
