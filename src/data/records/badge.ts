export const BADGE_TYPE_ACTIVITY = 'activity';
export const BADGE_TYPE_BENEFIT = 'benefit';
export const BADGE_TYPE_CHAT = 'chat';
export const BADGE_TYPE_EVENT = 'event';
export const BADGE_TYPE_MEMBERSHIP_REQUEST = 'membershipRequest';
export const BADGE_TYPE_NOTIFICATION = 'notification';
export const BADGE_TYPE_PRODUCT = 'product';
export const BADGE_TYPE_RELEASE_NOTE = 'releaseNote';
export const BADGE_TYPE_TICKET = 'ticket';
export const BADGE_TYPE_VISIT_REQUEST = 'visitRequest';

export type BadgeType =
  | typeof BADGE_TYPE_ACTIVITY
  | typeof BADGE_TYPE_BENEFIT
  | typeof BADGE_TYPE_CHAT
  | typeof BADGE_TYPE_EVENT
  | typeof BADGE_TYPE_MEMBERSHIP_REQUEST
  | typeof BADGE_TYPE_NOTIFICATION
  | typeof BADGE_TYPE_PRODUCT
  | typeof BADGE_TYPE_RELEASE_NOTE
  | typeof BADGE_TYPE_TICKET
  | typeof BADGE_TYPE_VISIT_REQUEST;

/** Marks something as unseen by the signed-in user. A record can have several badges. */
export interface Badge {
  type: BadgeType;
  organizationRef?: string;
  activityRef?: string;
  ticketRef?: string;
  membershipRequestRef?: string;
  visitRequestRef?: string;
}
