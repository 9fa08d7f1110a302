import { fetchJson } from '@/data/api/fetchJson';
import { get } from '@/data/api/requests';

export async function fetchSaltoKSSitesGet({ organizationId }: { organizationId: string }) {
  const request = get('/integrations/saltoks/v1.0/sites', { organizationRef: organizationId });
  return (await fetchJson<{ sites: { id: string; title: string }[] }>(request)).sites;
}
