import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { Membership } from '@/data/records/membership';
import { FETCH_MEMBERSHIP_PLAN_UPDATE_SUCCESS } from '@/data/store/actions/memberships';

/** Takes the whole record. */
export const fetchMembershipPlanUpdate = storeCall({
  request: ({ membership, membershipId }: { membership: Membership; membershipId: Membership['id'] }) =>
    put(path`/memberships/v1.4/${membershipId}/plan`, { membership }),
  success: FETCH_MEMBERSHIP_PLAN_UPDATE_SUCCESS,
  meta: ({ membershipId }) => ({ membershipId }),
});
