import { createSelector } from 'reselect';
import { accessRulesByBadgeType } from '@/data/access/badgeAccess';
import { BADGE_TYPE_NOTIFICATION, BADGE_TYPE_TICKET, type Badge, type BadgeType } from '@/data/records/badge';
import { useAppSelector } from '@/data/store/hooks';
import type { RootState } from '@/data/store/rootReducer';
import { selectChats } from './chats';
import { createOrganizationSelector } from './createOrganizationSelector';
import { findMembership, selectViewerMemberships } from './memberships';
import { selectOrganizations } from './organizations';

const selectBadges = (state: RootState) => state.badgesReducers.badges;
const selectBadgesByOrganizationId = createOrganizationSelector(selectBadges);

/** Returns the number of chats with unread messages. */
export const selectChatsBadge = createSelector(
  [(state: RootState) => state.networkReducers.network?.chatsEnabled, selectChats],
  (chatsEnabled, chats) => (chatsEnabled === true ? chats.filter(({ isUnread }) => isUnread).length : 0),
);

/**
 * Returns the number of badges at all locations, without those of features that were switched off since. It is 0 for
 * users who aren't members.
 */
export const selectLocationsBadge = createSelector(
  [selectBadges, selectViewerMemberships, selectOrganizations],
  (badges, memberships, organizations) => {
    if (memberships.length === 0) return 0;
    const hasAccess = ({ type, organizationRef }: Badge) => {
      const organization = organizations.find(({ id }) => id === organizationRef);
      return (
        organization &&
        accessRulesByBadgeType[type]?.(findMembership(memberships, organizationRef)?.roleType, organization)
      );
    };
    return getBadgeNumber(badges.filter(hasAccess));
  },
);

/** Counts badges. Several badges of the same support ticket count as one. */
function getBadgeNumber(badges: Badge[]): number {
  const ofTickets = badges.filter(({ type }) => type === BADGE_TYPE_TICKET);
  return badges.length - ofTickets.length + new Set(ofTickets.map(({ ticketRef }) => ticketRef)).size;
}

/** Returns a function that counts a location's badges of one type. */
export function useSelectorBadgeNumber(organizationId: string): (badgeType: BadgeType | undefined) => number {
  const badges = useAppSelector((state) => selectBadgesByOrganizationId(state, organizationId));
  return (badgeType) => getBadgeNumber(badges.filter(({ type }) => type === badgeType));
}

/** Whether a support ticket has a badge for the user. */
export const useSelectorIsTicketUnread = (ticketId: string) =>
  useAppSelector((state) =>
    selectBadges(state).some(({ type, ticketRef }) => type === BADGE_TYPE_TICKET && ticketRef === ticketId),
  );

export const useSelectorChatsBadge = () => useAppSelector(selectChatsBadge);
export const useSelectorLocationsBadge = () => useAppSelector(selectLocationsBadge);
export const useSelectorIsNotificationsBadge = () =>
  useAppSelector((state) => selectBadges(state).some(({ type }) => type === BADGE_TYPE_NOTIFICATION));
