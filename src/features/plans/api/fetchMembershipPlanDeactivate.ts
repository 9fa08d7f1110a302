import { path, query } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { storeCallDone } from '@/data/api/storeCall';
import { storeDecision } from '@/data/api/storeDecision';
import { fetchMembershipGet } from '@/data/calls/fetchMembershipGet';
import type { Membership } from '@/data/records/membership';
import type { Subscription } from '@/data/records/subscription';
import { FETCH_MEMBERSHIP_PLAN_DEACTIVATE_SUCCESS } from '@/data/store/actions/memberships';
import { checkSubscription } from './checkSubscription';

const cancellation = storeCallDone({
  request: ({ membershipId, seen: { subscriptionRef } }: { membershipId: Membership['id']; seen: Subscription }) =>
    del(path`/memberships/v1.2/${membershipId}/plan` + query({ subscriptionRef })),
  success: ({ membershipId }) => FETCH_MEMBERSHIP_PLAN_DEACTIVATE_SUCCESS({ meta: { membershipId } }),
});

/** Ends a member's own subscription. */
export const fetchMembershipPlanDeactivate = storeDecision(
  fetchMembershipGet,
  ({ seen }, { payload }) => checkSubscription(seen, payload.membership),
  cancellation,
);
