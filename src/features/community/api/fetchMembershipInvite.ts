import { createApiThunk } from '@/data/api/createApiThunk';
import { postIdempotent } from '@/data/api/requests';
import type { Membership } from '@/data/records/membership';
import type { UnconfirmedRequest } from '@/data/records/unconfirmedRequest';
import type { User } from '@/data/records/user';
import { FETCH_MEMBERSHIP_INVITE_SUCCESS } from '@/data/store/actions/memberships';

export interface InviteMemberArgs {
  /** Language of the email. Defaults to the language of the location. */
  locale?: string;
  membership: Partial<Membership>;
  user: Partial<User>;
}

/** Creates a member, and sends them an invitation email. */
export const fetchMembershipInvite = createApiThunk({
  request: ({ unconfirmedRequest, ...invitation }: InviteMemberArgs & { unconfirmedRequest?: UnconfirmedRequest }) =>
    postIdempotent('/memberships/v1.3', invitation, unconfirmedRequest),
  success: FETCH_MEMBERSHIP_INVITE_SUCCESS,
});
