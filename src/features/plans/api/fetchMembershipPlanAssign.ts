import { path } from '@/data/api/path';
import { postOnce } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { Membership } from '@/data/records/membership';
import type { Subscription } from '@/data/records/subscription';
import { FETCH_MEMBERSHIP_PLAN_ASSIGN_SUCCESS } from '@/data/store/actions/memberships';
import { getTermsToAssign } from './getTermsToAssign';

/** Gives a member their own subscription. */
export const fetchMembershipPlanAssign = storeCall({
  request: ({ membershipId, ...terms }: Subscription & { membershipId: Membership['id'] }) =>
    postOnce(path`/memberships/v1.3/${membershipId}/plan/assign`, getTermsToAssign(terms)),
  success: FETCH_MEMBERSHIP_PLAN_ASSIGN_SUCCESS,
});
