import { createApiThunk } from '@/data/api/createApiThunk';
import { createThunkWithConflictCheck, throwIfChanged } from '@/data/api/createThunkWithConflictCheck';
import { path } from '@/data/api/path';
import { postIdempotent } from '@/data/api/requests';
import { fetchMembershipGet } from '@/data/calls/fetchMembershipGet';
import type { Membership } from '@/data/records/membership';
import type { Subscription } from '@/data/records/subscription';
import { FETCH_MEMBERSHIP_PLAN_ASSIGN_SUCCESS } from '@/data/store/actions/memberships';
import { getPlanAssignmentBody } from './getPlanAssignmentBody';

const assignPlanThunk = createApiThunk({
  request: ({ membershipId, ...terms }: Subscription & { membershipId: Membership['id'] }) =>
    postIdempotent(path`/memberships/v1.3/${membershipId}/plan/assign`, getPlanAssignmentBody(terms)),
  success: FETCH_MEMBERSHIP_PLAN_ASSIGN_SUCCESS,
});

/** Assigns a subscription to a member, unless they have left the location in the meantime. */
export const fetchMembershipPlanAssign = createThunkWithConflictCheck(
  fetchMembershipGet,
  (_, { payload }) => throwIfChanged({ type: 'member' }, payload.membership),
  assignPlanThunk,
);
