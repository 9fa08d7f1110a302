export const VISIBILITY_TYPE_ADMINS = 'admins';
/** Only for a member's data, such as the titles of their bookings. Rooms and desks are assigned to companies instead. */
export const VISIBILITY_TYPE_COMPANY = 'company';
export const VISIBILITY_TYPE_MEMBERS = 'members';
export const VISIBILITY_TYPE_NETWORK_MEMBERS = 'networkMembers';
export const VISIBILITY_TYPE_PUBLIC = 'public';

/** Visibilities of features and records, in the order of the select options: from the fewest users to the most. */
export const VISIBILITY_TYPES_ARRAY = [
  VISIBILITY_TYPE_ADMINS,
  VISIBILITY_TYPE_MEMBERS,
  VISIBILITY_TYPE_NETWORK_MEMBERS,
  VISIBILITY_TYPE_PUBLIC,
] as const;

export const VISIBILITY_TYPES_ARRAY_WITH_COMPANY = [
  VISIBILITY_TYPE_ADMINS,
  VISIBILITY_TYPE_COMPANY,
  VISIBILITY_TYPE_MEMBERS,
  VISIBILITY_TYPE_NETWORK_MEMBERS,
  VISIBILITY_TYPE_PUBLIC,
] as const;

export type VisibilityType = (typeof VISIBILITY_TYPES_ARRAY_WITH_COMPANY)[number];
