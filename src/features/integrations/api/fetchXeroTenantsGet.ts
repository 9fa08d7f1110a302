import { fetchJson } from '@/data/api/fetchJson';
import { get } from '@/data/api/requests';

/** Fetches the businesses ("tenants") of the Xero account. */
export async function fetchXeroTenantsGet({ organizationId }: { organizationId: string }) {
  const request = get('/integrations/xero/v1.0/tenants', { organizationRef: organizationId });
  return (await fetchJson<{ tenants: { id: string; title: string }[] }>(request)).tenants;
}
