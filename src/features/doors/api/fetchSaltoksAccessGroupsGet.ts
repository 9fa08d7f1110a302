import { fetchJson } from '@/data/api/fetchJson';
import { get } from '@/data/api/requests';
import type { SaltoksAccessGroup } from '@/data/records/saltoksAccessGroup';
import { getSortedSaltoksAccessGroups } from '@/features/doors/rules/doorAccessGroups';

export async function fetchSaltoksAccessGroupsGet({
  organizationId,
}: {
  organizationId: string;
}): Promise<SaltoksAccessGroup[]> {
  const request = get('/integrations/saltoks/v1.0/access_groups', { organizationRef: organizationId });
  const { accessGroups } = await fetchJson<{ accessGroups: SaltoksAccessGroup[] }>(request);
  return getSortedSaltoksAccessGroups(accessGroups);
}
