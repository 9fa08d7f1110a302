import { path } from '@/data/api/path';
import { plainCall, plainCallDone } from '@/data/api/plainCall';
import { del, get, post, put } from '@/data/api/requests';
import type { IwCaptivePortal } from '@/data/records/integrationAccount';

const PORTALS = '/integrations/ironwifi/v1.0/captive_portals';

const getPortalPath = (id: string) => PORTALS + path`/${id}`;

interface SentPortal {
  iwCaptivePortal: IwCaptivePortal;
  organizationId: string;
}

export async function fetchIronWifiNetworksGet({ organizationId }: { organizationId: string }) {
  const request = get('/integrations/ironwifi/v1.0/networks', { organizationRef: organizationId });
  return (await plainCall<{ iwNetworks: { id: string; nasname: string }[] }>(request)).iwNetworks;
}

/** The captive portals of one network, with those that are in use. */
export async function fetchIronWifiCaptivePortalsGet(filters: { organizationId: string; iwNetworkId: string }) {
  const { organizationId: organizationRef, iwNetworkId } = filters;
  const request = get(PORTALS, { organizationRef, iwNetworkId });
  return (await plainCall<{ iwCaptivePortals: IwCaptivePortal[] }>(request)).iwCaptivePortals;
}

export const fetchIntegrationsIronWifiCaptivePortalConnect = (sent: SentPortal) =>
  plainCall<{ iwCaptivePortal: IwCaptivePortal }>(post(PORTALS, sent));

export const fetchIntegrationsIronWifiCaptivePortalUpdate = (sent: SentPortal) =>
  plainCall<{ iwCaptivePortal: IwCaptivePortal }>(put(getPortalPath(sent.iwCaptivePortal.id), sent));

export const fetchIntegrationsIronWifiCaptivePortalDisconnect = (iwCaptivePortalId: string) =>
  plainCallDone(del(getPortalPath(iwCaptivePortalId)));
