import { fetchJson } from '@/data/api/fetchJson';
import { get } from '@/data/api/requests';
import type { KisiGroup } from '@/data/records/kisiGroup';
import { getSortedKisiGroups } from '@/features/doors/rules/doorAccessGroups';

export async function fetchKisiGroupsGet({ organizationId }: { organizationId: string }): Promise<KisiGroup[]> {
  const request = get('/integrations/kisi/v1.0/groups', { organizationRef: organizationId });
  const { groups } = await fetchJson<{ groups: KisiGroup[] }>(request);
  return getSortedKisiGroups(groups);
}
