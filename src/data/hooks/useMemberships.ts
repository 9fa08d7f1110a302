import { fetchMembershipsGet } from '@/data/calls/fetchMembershipsGet';
import type { Membership } from '@/data/records/membership';
import { useSelectorMembershipsWithUserByOrganizationIdInRoute } from '@/data/selectors/memberships';
import { type LoadState, useLoad } from './useLoad';

export interface Memberships {
  memberships: Membership[];
  load: LoadState;
  /** Whether members other than the viewer are missing, because they are loading or the request has failed. */
  areMissing: boolean;
}

/** Fetches the members of a location. Returns the stored ones until there is a response. */
export function useMemberships(organizationId: string): Memberships {
  const load = useLoad(fetchMembershipsGet, { organizationId });
  const memberships = useSelectorMembershipsWithUserByOrganizationIdInRoute();
  return { memberships, load, areMissing: memberships.length < 2 && (load.isLoading || Boolean(load.error)) };
}
