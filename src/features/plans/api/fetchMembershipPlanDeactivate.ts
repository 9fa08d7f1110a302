import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { storeCallDone } from '@/data/api/storeCall';
import type { Membership } from '@/data/records/membership';
import { FETCH_MEMBERSHIP_PLAN_DEACTIVATE_SUCCESS } from '@/data/store/actions/memberships';

/** Ends a member's own subscription. */
export const fetchMembershipPlanDeactivate = storeCallDone({
  request: ({ membershipId }: { membershipId: Membership['id'] }) => del(path`/memberships/v1.2/${membershipId}/plan`),
  success: ({ membershipId }) => FETCH_MEMBERSHIP_PLAN_DEACTIVATE_SUCCESS({ meta: { membershipId } }),
});
