import { fetchJson } from '@/data/api/fetchJson';
import { get } from '@/data/api/requests';

/** Fetches the names of the location's Wi-Fi networks that are managed by IronWiFi. */
export async function fetchIntegrationsIronWifiNetworksSSIDsGet({ organizationId }: { organizationId: string }) {
  const response = await fetchJson<{ ssids: string[] }>(
    get('/integrations/ironwifi/v1.0/networks_ssids', { organizationRef: organizationId }),
  );
  return response.ssids;
}
