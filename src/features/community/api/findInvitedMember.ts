import { createListSearch } from '@/data/api/findCreatedRecord';
import { fetchMembershipsGet } from '@/data/calls/fetchMembershipsGet';
import { isEquivalent } from '@/data/comparison/equivalence';
import type { Membership } from '@/data/records/membership';
import type { InviteMemberArgs } from './fetchMembershipInvite';

/** Finds the member that an invitation without a response has created. */
export const findInvitedMember = createListSearch<InviteMemberArgs, Membership>(
  ({ membership: { organizationRef: organizationId = '' } }) =>
    async (dispatch) =>
      (await dispatch(fetchMembershipsGet({ organizationId }))).payload.memberships,
  ({ user }, sent) => isEquivalent(user?.email, sent.user.email),
);
