import { createCheckedThunk, throwIfChanged } from '@/data/api/createCheckedThunk';
import { fetchMembershipGet } from '@/data/calls/fetchMembershipGet';
import type { Membership } from '@/data/records/membership';
import { fetchMembershipInvite } from './fetchMembershipInvite';

interface InviteAgainArgs {
  membershipId: Membership['id'];
  /** As they were seen: whoever has left since is not to come back by the way. */
  membership: Membership;
}

/** Invites somebody whom the location knows: again, or back. */
export const fetchMembershipInviteAgain = createCheckedThunk(
  fetchMembershipGet,
  ({ membership: { type } }: InviteAgainArgs, { payload }) => throwIfChanged({ type }, payload.membership),
  ({ membership }: InviteAgainArgs) => fetchMembershipInvite({ membership, user: membership.user ?? {} }),
);
