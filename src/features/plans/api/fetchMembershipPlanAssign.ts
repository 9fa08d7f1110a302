import { path } from '@/data/api/path';
import { postOnce } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { checkSeen, storeDecision } from '@/data/api/storeDecision';
import { fetchMembershipGet } from '@/data/calls/fetchMembershipGet';
import type { Membership } from '@/data/records/membership';
import type { Subscription } from '@/data/records/subscription';
import { FETCH_MEMBERSHIP_PLAN_ASSIGN_SUCCESS } from '@/data/store/actions/memberships';
import { getTermsToAssign } from './getTermsToAssign';

const assignment = storeCall({
  request: ({ membershipId, ...terms }: Subscription & { membershipId: Membership['id'] }) =>
    postOnce(path`/memberships/v1.3/${membershipId}/plan/assign`, getTermsToAssign(terms)),
  success: FETCH_MEMBERSHIP_PLAN_ASSIGN_SUCCESS,
});

/** Gives a member their own subscription, unless they have left since. */
export const fetchMembershipPlanAssign = storeDecision(
  fetchMembershipGet,
  (_, { payload }) => checkSeen({ type: 'member' }, payload.membership),
  assignment,
);
