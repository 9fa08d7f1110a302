import { createApiThunk, createVoidApiThunk } from '@/data/api/createApiThunk';
import { path, query } from '@/data/api/path';
import { get, post } from '@/data/api/requests';
import {
  BADGE_TYPE_MEMBERSHIP_REQUEST,
  BADGE_TYPE_TICKET,
  BADGE_TYPE_VISIT_REQUEST,
  type BadgeType,
} from '@/data/records/badge';
import {
  FETCH_BADGES_BENEFITS_DISMISS_SUCCESS,
  FETCH_BADGES_EVENTS_DISMISS_SUCCESS,
  FETCH_BADGES_FEED_ACTIVITIES_DISMISS_SUCCESS,
  FETCH_BADGES_FEED_ACTIVITY_DISMISS_SUCCESS,
  FETCH_BADGES_GET_SUCCESS,
  FETCH_BADGES_MEMBERSHIP_REQUESTS_GET_SUCCESS,
  FETCH_BADGES_NOTIFICATIONS_DISMISS_SUCCESS,
  FETCH_BADGES_PRODUCTS_DISMISS_SUCCESS,
  FETCH_BADGES_RELEASE_NOTE_DISMISS_SUCCESS,
  FETCH_BADGES_TICKET_DISMISS_SUCCESS,
  FETCH_BADGES_TICKETS_GET_SUCCESS,
  FETCH_BADGES_VISITORS_GET_SUCCESS,
} from '@/data/store/actions/badges';

type OrganizationIdArgs = { organizationId: string };

/** Fetches all badges of the signed-in user. */
export const fetchBadgesGet = createApiThunk({
  request: ({ networkRef }: { networkRef: string }) => get('/badges/v1.0', { networkRef }),
  success: FETCH_BADGES_GET_SUCCESS,
});

const createBadgesThunk = (type: BadgeType, success: typeof FETCH_BADGES_TICKETS_GET_SUCCESS) =>
  createApiThunk({
    request: ({ organizationId }: OrganizationIdArgs) => get('/badges/v1.0', { organizationRef: organizationId, type }),
    success,
    meta: ({ organizationId }) => ({ organizationId }),
  });

export const fetchBadgesMembershipRequestsGet = createBadgesThunk(
  BADGE_TYPE_MEMBERSHIP_REQUEST,
  FETCH_BADGES_MEMBERSHIP_REQUESTS_GET_SUCCESS,
);
export const fetchBadgesTicketsGet = createBadgesThunk(BADGE_TYPE_TICKET, FETCH_BADGES_TICKETS_GET_SUCCESS);
export const fetchBadgesVisitorsGet = createBadgesThunk(BADGE_TYPE_VISIT_REQUEST, FETCH_BADGES_VISITORS_GET_SUCCESS);

/** Creates the call that clears the badges of an area, such as events, after the user has viewed it. */
const clearAreaBadges = (
  area: 'benefits' | 'events' | 'products' | 'stream',
  success: typeof FETCH_BADGES_EVENTS_DISMISS_SUCCESS,
) =>
  createVoidApiThunk({
    request: ({ organizationId }: OrganizationIdArgs) =>
      post(path`/badges/v1.0/${area}` + query({ organizationRef: organizationId })),
    success: ({ organizationId }) => success({ meta: { organizationId } }),
  });

export const fetchBadgeBenefitsDismiss = clearAreaBadges('benefits', FETCH_BADGES_BENEFITS_DISMISS_SUCCESS);
export const fetchBadgeEventsDismiss = clearAreaBadges('events', FETCH_BADGES_EVENTS_DISMISS_SUCCESS);
export const fetchBadgeProductsDismiss = clearAreaBadges('products', FETCH_BADGES_PRODUCTS_DISMISS_SUCCESS);
export const fetchBadgeFeedActivitiesDismiss = clearAreaBadges('stream', FETCH_BADGES_FEED_ACTIVITIES_DISMISS_SUCCESS);

export const fetchBadgeFeedActivityDismiss = createVoidApiThunk({
  request: ({ activityId }: { activityId: string }) => post(path`/badges/v1.0/activities/${activityId}`),
  success: ({ activityId }) => FETCH_BADGES_FEED_ACTIVITY_DISMISS_SUCCESS({ meta: { activityId } }),
});

export const fetchBadgeTicketDismiss = createVoidApiThunk({
  request: ({ ticketId }: { ticketId: string }) => post(path`/badges/v1.0/tickets/${ticketId}`),
  success: ({ ticketId }) => FETCH_BADGES_TICKET_DISMISS_SUCCESS({ meta: { ticketId } }),
});

export const fetchBadgeNotificationsDismiss = createVoidApiThunk({
  request: () => post('/badges/v1.0/notifications'),
  success: () => FETCH_BADGES_NOTIFICATIONS_DISMISS_SUCCESS(),
});

export const fetchBadgeReleaseNotesDismiss = createVoidApiThunk({
  request: () => post('/badges/v1.0/release_notes'),
  success: () => FETCH_BADGES_RELEASE_NOTE_DISMISS_SUCCESS(),
});
