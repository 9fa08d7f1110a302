import { fetchJson } from '@/data/api/fetchJson';
import { get } from '@/data/api/requests';

export async function fetchEzeepUserGroupsGet({ organizationId }: { organizationId: string }) {
  const request = get('/integrations/ezeep/v1.0/user_groups', { organizationRef: organizationId });
  return (await fetchJson<{ userGroups: { id: string; name: string }[] }>(request)).userGroups;
}
