import { accessRulesByBadgeType } from '@/data/access/badgeAccess';
import {
  BADGE_TYPE_ACTIVITY,
  BADGE_TYPE_BENEFIT,
  BADGE_TYPE_EVENT,
  BADGE_TYPE_MEMBERSHIP_REQUEST,
  BADGE_TYPE_NOTIFICATION,
  BADGE_TYPE_PRODUCT,
  BADGE_TYPE_RELEASE_NOTE,
  BADGE_TYPE_TICKET,
  type Badge,
  type BadgeType,
} from '@/data/records/badge';
import { findOrganization, getRole } from '../../access';
import type { AddAreaRoutes, Call } from '../../api';
import { removeWhere } from '../../records';
import { isInTicketList } from '../support/access';

const badgeTypesByArea: Record<string, BadgeType> = {
  benefits: BADGE_TYPE_BENEFIT,
  events: BADGE_TYPE_EVENT,
  products: BADGE_TYPE_PRODUCT,
  stream: BADGE_TYPE_ACTIVITY,
};

/** Whether the ticket is in the viewer's list. If not, the viewer couldn't open it to clear its badge. */
const canOpenTicketOfBadge = (call: Call, { ticketRef }: Badge) => {
  const ticket = call.data.tickets.find(({ id }) => id === ticketRef);
  return ticket !== undefined && isInTicketList(call, ticket);
};

/**
 * Creates a badge for each membership request. They aren't stored because the administrators of a location can change.
 */
const createMembershipRequestBadges = ({ data, viewer: { userRef } }: Call): Call['data']['badges'] =>
  data.membershipRequests.map(({ id: membershipRequestRef, organizationRef }) => ({
    type: BADGE_TYPE_MEMBERSHIP_REQUEST,
    organizationRef,
    membershipRequestRef,
    userRef,
  }));

/** Badges mark records that the signed-in user hasn't seen yet. */
export const addRoutes: AddAreaRoutes = ({ get, post }) => {
  get('/badges/v1.0', (call) => {
    const { data, query, viewer } = call;
    const hasAccess = ({ organizationRef, type }: Badge) =>
      accessRulesByBadgeType[type]?.(getRole(call, organizationRef), findOrganization(call, organizationRef)) ?? true;
    return {
      badges: data.badges
        .concat(createMembershipRequestBadges(call))
        .filter(
          (badge) =>
            badge.userRef === viewer.userRef &&
            (!query.organizationRef || badge.organizationRef === query.organizationRef) &&
            (!query.type || badge.type === query.type) &&
            hasAccess(badge) &&
            (badge.type !== BADGE_TYPE_TICKET || canOpenTicketOfBadge(call, badge)),
        )
        .map(({ userRef, recordRef, ...badge }) => badge),
    };
  });

  for (const [area, type] of Object.entries(badgeTypesByArea))
    post(`/badges/v1.0/${area}`, (call) => clearBadge(call, { type, organizationRef: call.query.organizationRef }));

  post('/badges/v1.0/activities/:activityRef', (call) =>
    clearBadge(call, { type: BADGE_TYPE_ACTIVITY, activityRef: call.parameters.activityRef }),
  );
  post('/badges/v1.0/tickets/:ticketRef', (call) =>
    clearBadge(call, { type: BADGE_TYPE_TICKET, ticketRef: call.parameters.ticketRef }),
  );
  post('/badges/v1.0/notifications', (call) => clearBadge(call, { type: BADGE_TYPE_NOTIFICATION }));
  post('/badges/v1.0/release_notes', (call) => clearBadge(call, { type: BADGE_TYPE_RELEASE_NOTE }));
};

function clearBadge({ data, viewer }: Pick<Call, 'data' | 'viewer'>, seen: Badge) {
  const names = Object.keys(seen) as (keyof Badge)[];
  removeWhere(
    data.badges,
    (badge) => badge.userRef === viewer.userRef && names.every((name) => badge[name] === seen[name]),
  );
}
