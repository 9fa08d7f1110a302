import { useEffect } from 'react';
import { fetchMembershipsGet } from '@/data/calls/fetchMembershipsGet';
import type { Membership } from '@/data/records/membership';
import { useSelectorMembershipsWithUserByOrganizationIdInRoute } from '@/data/selectors/memberships';
import { useAppDispatch } from '@/data/store/hooks';

/** The people of the location around. They are fetched anew; until then, and without an answer, the stored ones serve. */
export function useMemberships(organizationId: string): Membership[] {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(fetchMembershipsGet({ organizationId })).catch(() => undefined);
  }, [organizationId]);
  return useSelectorMembershipsWithUserByOrganizationIdInRoute();
}
