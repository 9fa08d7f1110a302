import { fetchJson } from '@/data/api/fetchJson';
import { get } from '@/data/api/requests';

/** The names of the Wi-Fi networks that IronWiFi runs at a location. */
export async function fetchIntegrationsIronWifiNetworksSSIDsGet({ organizationId }: { organizationId: string }) {
  const response = await fetchJson<{ ssids: string[] }>(
    get('/integrations/ironwifi/v1.0/networks_ssids', { organizationRef: organizationId }),
  );
  return response.ssids;
}
