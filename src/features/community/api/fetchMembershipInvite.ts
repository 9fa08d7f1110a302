import { postOnce } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { Intention } from '@/data/records/intention';
import type { Membership } from '@/data/records/membership';
import type { User } from '@/data/records/user';
import { FETCH_MEMBERSHIP_INVITE_SUCCESS } from '@/data/store/actions/memberships';

export interface Invitation {
  /** The language of the mail, unless it follows the location's. */
  locale?: string;
  membership: Partial<Membership>;
  user: Partial<User>;
}

/** Makes somebody a member, and tells them by mail. */
export const fetchMembershipInvite = storeCall({
  request: ({ intention, ...invitation }: Invitation & { intention?: Intention }) =>
    postOnce('/memberships/v1.3', invitation, intention),
  success: FETCH_MEMBERSHIP_INVITE_SUCCESS,
});
