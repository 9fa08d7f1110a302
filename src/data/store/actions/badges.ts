import type { Badge } from '@/data/records/badge';
import { defineResponseAction, defineVoidAction } from '../defineAction';

type BadgesResponse = { badges: Badge[] };
type OrganizationIdMeta = { organizationId: string };

export const FETCH_BADGES_GET_SUCCESS = defineResponseAction<BadgesResponse>('FETCH_BADGES_GET_SUCCESS');

/** Badges of one type at a location. */
export const FETCH_BADGES_MEMBERSHIP_REQUESTS_GET_SUCCESS = defineResponseAction<BadgesResponse, OrganizationIdMeta>(
  'FETCH_BADGES_MEMBERSHIP_REQUESTS_GET_SUCCESS',
);
export const FETCH_BADGES_TICKETS_GET_SUCCESS = defineResponseAction<BadgesResponse, OrganizationIdMeta>(
  'FETCH_BADGES_TICKETS_GET_SUCCESS',
);
export const FETCH_BADGES_VISITORS_GET_SUCCESS = defineResponseAction<BadgesResponse, OrganizationIdMeta>(
  'FETCH_BADGES_VISITORS_GET_SUCCESS',
);

/** The user has viewed the records with these badges. */
export const FETCH_BADGES_BENEFITS_DISMISS_SUCCESS = defineVoidAction<OrganizationIdMeta>(
  'FETCH_BADGES_BENEFITS_DISMISS_SUCCESS',
);
export const FETCH_BADGES_EVENTS_DISMISS_SUCCESS = defineVoidAction<OrganizationIdMeta>(
  'FETCH_BADGES_EVENTS_DISMISS_SUCCESS',
);
export const FETCH_BADGES_FEED_ACTIVITIES_DISMISS_SUCCESS = defineVoidAction<OrganizationIdMeta>(
  'FETCH_BADGES_FEED_ACTIVITIES_DISMISS_SUCCESS',
);
export const FETCH_BADGES_PRODUCTS_DISMISS_SUCCESS = defineVoidAction<OrganizationIdMeta>(
  'FETCH_BADGES_PRODUCTS_DISMISS_SUCCESS',
);
export const FETCH_BADGES_FEED_ACTIVITY_DISMISS_SUCCESS = defineVoidAction<{ activityId: string }>(
  'FETCH_BADGES_FEED_ACTIVITY_DISMISS_SUCCESS',
);
export const FETCH_BADGES_TICKET_DISMISS_SUCCESS = defineVoidAction<{ ticketId: string }>(
  'FETCH_BADGES_TICKET_DISMISS_SUCCESS',
);
export const FETCH_BADGES_NOTIFICATIONS_DISMISS_SUCCESS = defineVoidAction(
  'FETCH_BADGES_NOTIFICATIONS_DISMISS_SUCCESS',
);
export const FETCH_BADGES_RELEASE_NOTE_DISMISS_SUCCESS = defineVoidAction('FETCH_BADGES_RELEASE_NOTE_DISMISS_SUCCESS');
