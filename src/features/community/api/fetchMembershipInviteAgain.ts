import { checkSeen, storeDecision } from '@/data/api/storeDecision';
import { fetchMembershipGet } from '@/data/calls/fetchMembershipGet';
import type { Membership } from '@/data/records/membership';
import { fetchMembershipInvite } from './fetchMembershipInvite';

interface Invitation {
  membershipId: Membership['id'];
  /** As they were seen: whoever has left since is not to come back by the way. */
  membership: Membership;
}

/** Invites somebody whom the location knows: again, or back. */
export const fetchMembershipInviteAgain = storeDecision(
  fetchMembershipGet,
  ({ membership: { type } }: Invitation, { payload }) => checkSeen({ type }, payload.membership),
  ({ membership }: Invitation) => fetchMembershipInvite({ membership, user: membership.user ?? {} }),
);
