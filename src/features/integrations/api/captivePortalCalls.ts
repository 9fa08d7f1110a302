import { fetchJson, sendRequest } from '@/data/api/fetchJson';
import { path } from '@/data/api/path';
import { del, get, post, put } from '@/data/api/requests';
import type { IwCaptivePortal } from '@/data/records/integrationAccount';

const PORTALS_PATH = '/integrations/ironwifi/v1.0/captive_portals';

const getPortalPath = (id: string) => PORTALS_PATH + path`/${id}`;

interface CaptivePortalInput {
  iwCaptivePortal: IwCaptivePortal;
  organizationId: string;
}

export async function fetchIronWifiNetworksGet({ organizationId }: { organizationId: string }) {
  const request = get('/integrations/ironwifi/v1.0/networks', { organizationRef: organizationId });
  return (await fetchJson<{ iwNetworks: { id: string; nasname: string }[] }>(request)).iwNetworks;
}

/** Fetches all captive portals of a network. Those that are already connected have `isUsed` set. */
export async function fetchIronWifiCaptivePortalsGet(filters: { organizationId: string; iwNetworkId: string }) {
  const { organizationId: organizationRef, iwNetworkId } = filters;
  const request = get(PORTALS_PATH, { organizationRef, iwNetworkId });
  return (await fetchJson<{ iwCaptivePortals: IwCaptivePortal[] }>(request)).iwCaptivePortals;
}

export const fetchIntegrationsIronWifiCaptivePortalConnect = (sent: CaptivePortalInput) =>
  fetchJson<{ iwCaptivePortal: IwCaptivePortal }>(post(PORTALS_PATH, sent));

export const fetchIntegrationsIronWifiCaptivePortalUpdate = (sent: CaptivePortalInput) =>
  fetchJson<{ iwCaptivePortal: IwCaptivePortal }>(put(getPortalPath(sent.iwCaptivePortal.id), sent));

export const fetchIntegrationsIronWifiCaptivePortalDisconnect = (iwCaptivePortalId: string) =>
  sendRequest(del(getPortalPath(iwCaptivePortalId)));
