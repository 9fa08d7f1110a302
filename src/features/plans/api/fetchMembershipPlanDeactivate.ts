import { createVoidApiThunk } from '@/data/api/createApiThunk';
import { createThunkWithConflictCheck } from '@/data/api/createThunkWithConflictCheck';
import { path, query } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { fetchMembershipGet } from '@/data/calls/fetchMembershipGet';
import type { Membership } from '@/data/records/membership';
import type { Subscription } from '@/data/records/subscription';
import { FETCH_MEMBERSHIP_PLAN_DEACTIVATE_SUCCESS } from '@/data/store/actions/memberships';
import { throwIfSubscriptionChanged } from './throwIfSubscriptionChanged';

const cancelPlanThunk = createVoidApiThunk({
  request: ({ membershipId, seen: { subscriptionRef } }: { membershipId: Membership['id']; seen: Subscription }) =>
    del(path`/memberships/v1.2/${membershipId}/plan` + query({ subscriptionRef })),
  success: ({ membershipId }) => FETCH_MEMBERSHIP_PLAN_DEACTIVATE_SUCCESS({ meta: { membershipId } }),
});

/** Cancels a member's own subscription, unless it has changed since it was shown to the user. */
export const fetchMembershipPlanDeactivate = createThunkWithConflictCheck(
  fetchMembershipGet,
  ({ seen }, { payload }) => throwIfSubscriptionChanged(seen, payload.membership),
  cancelPlanThunk,
);
