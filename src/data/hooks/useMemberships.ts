import { fetchMembershipsGet } from '@/data/calls/fetchMembershipsGet';
import type { Membership } from '@/data/records/membership';
import { useSelectorMembershipsWithUserByOrganizationIdInRoute } from '@/data/selectors/memberships';
import { type LoadState, useLoad } from './useLoad';

export interface Memberships {
  memberships: Membership[];
  load: LoadState;
  /** Nobody but perhaps the viewer is there yet: the others are still to come, or could not be fetched. */
  areMissing: boolean;
}

/** The people of the location around. They are fetched anew; until then, and without an answer, the stored ones serve. */
export function useMemberships(organizationId: string): Memberships {
  const load = useLoad(fetchMembershipsGet, { organizationId });
  const memberships = useSelectorMembershipsWithUserByOrganizationIdInRoute();
  return { memberships, load, areMissing: memberships.length < 2 && (load.isLoading || Boolean(load.error)) };
}
