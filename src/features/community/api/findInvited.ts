import { findSentIn } from '@/data/api/findSent';
import { fetchMembershipsGet } from '@/data/calls/fetchMembershipsGet';
import { isSame } from '@/data/helpers/sameness';
import type { Membership } from '@/data/records/membership';
import type { Invitation } from './fetchMembershipInvite';

/** Who was invited, and is a member since. */
export const findInvited = findSentIn<Invitation, Membership>(
  ({ membership: { organizationRef: organizationId = '' } }) =>
    async (dispatch) =>
      (await dispatch(fetchMembershipsGet({ organizationId }))).payload.memberships,
  ({ user }, sent) => isSame(user?.email, sent.user.email),
);
