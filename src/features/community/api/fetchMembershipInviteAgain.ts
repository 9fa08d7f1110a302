import { createThunkWithConflictCheck, throwIfChanged } from '@/data/api/createThunkWithConflictCheck';
import { fetchMembershipGet } from '@/data/calls/fetchMembershipGet';
import type { Membership } from '@/data/records/membership';
import { fetchMembershipInvite } from './fetchMembershipInvite';

interface InviteAgainArgs {
  membershipId: Membership['id'];
  /**
   * The member as shown to the administrator. If they have left since, inviting them would make them a member again.
   */
  membership: Membership;
}

/** Sends another invitation to a member, or invites a nonmember to come back. */
export const fetchMembershipInviteAgain = createThunkWithConflictCheck(
  fetchMembershipGet,
  ({ membership: { type } }: InviteAgainArgs, { payload }) => throwIfChanged({ type }, payload.membership),
  ({ membership }: InviteAgainArgs) => fetchMembershipInvite({ membership, user: membership.user ?? {} }),
);
