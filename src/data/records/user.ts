import {
  VISIBILITY_TYPE_ADMINS,
  VISIBILITY_TYPE_COMPANY,
  VISIBILITY_TYPE_MEMBERS,
  VISIBILITY_TYPE_NETWORK_MEMBERS,
  VISIBILITY_TYPE_PUBLIC,
  type VisibilityType,
} from './visibility';

export const USER_PROFILE_IN_BOOKINGS_VISIBILITY_BRANCH_MANAGERS =
  'USER_PROFILE_IN_BOOKINGS_VISIBILITY_BRANCH_MANAGERS';
export const USER_PROFILE_IN_BOOKINGS_VISIBILITY_COMPANY = 'USER_PROFILE_IN_BOOKINGS_VISIBILITY_COMPANY';
export const USER_PROFILE_IN_BOOKINGS_VISIBILITY_BRANCH = 'USER_PROFILE_IN_BOOKINGS_VISIBILITY_BRANCH';
export const USER_PROFILE_IN_BOOKINGS_VISIBILITY_NETWORK = 'USER_PROFILE_IN_BOOKINGS_VISIBILITY_NETWORK';
export const USER_PROFILE_IN_BOOKINGS_VISIBILITY_PUBLIC = 'USER_PROFILE_IN_BOOKINGS_VISIBILITY_PUBLIC';

/** Visibility of user names, which has its own API values; in the order of the select options. */
export const nameVisibilities: ReadonlyMap<string, VisibilityType> = new Map([
  [USER_PROFILE_IN_BOOKINGS_VISIBILITY_BRANCH_MANAGERS, VISIBILITY_TYPE_ADMINS],
  [USER_PROFILE_IN_BOOKINGS_VISIBILITY_COMPANY, VISIBILITY_TYPE_COMPANY],
  [USER_PROFILE_IN_BOOKINGS_VISIBILITY_BRANCH, VISIBILITY_TYPE_MEMBERS],
  [USER_PROFILE_IN_BOOKINGS_VISIBILITY_NETWORK, VISIBILITY_TYPE_NETWORK_MEMBERS],
  [USER_PROFILE_IN_BOOKINGS_VISIBILITY_PUBLIC, VISIBILITY_TYPE_PUBLIC],
]);

/** A user as seen by others. */
export interface User {
  id: string;
  name?: string;
  surname?: string;
  about?: string;
  email?: string;
  phoneNumber?: string;
  photoKey?: string | null;
  photoUrl?: string;
  /** Whether the signed-in user can't see this user. */
  restricted?: boolean;
  /** Whether the signed-in user has blocked this user. */
  blocked?: boolean;
  company?: { title: string };
  /** Set after the account was deleted. */
  deleteDate?: string;
  createDate?: string;
  profileInBookingsVisibility?: string;
  emailVisibilityType?: string;
  phoneNumberVisibilityType?: string;
  bookingTitleVisibilityType?: string;
}
