import {
  BADGE_TYPE_ACTIVITY,
  BADGE_TYPE_BENEFIT,
  BADGE_TYPE_EVENT,
  BADGE_TYPE_MEMBERSHIP_REQUEST,
  BADGE_TYPE_NOTIFICATION,
  BADGE_TYPE_PRODUCT,
  BADGE_TYPE_RELEASE_NOTE,
  BADGE_TYPE_TICKET,
  BADGE_TYPE_VISIT_REQUEST,
  type Badge,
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
} from '../actions/badges';
import {
  FETCH_MEMBERSHIP_REQUEST_APPROVE_SUCCESS,
  FETCH_MEMBERSHIP_REQUEST_DELETE_SUCCESS,
  FETCH_MEMBERSHIP_REQUEST_REJECT_SUCCESS,
  MEMBERSHIP_REQUEST_REMOVE,
} from '../actions/membershipRequests';
import {
  FETCH_VISITORS_REQUEST_APPROVE_SUCCESS,
  FETCH_VISITORS_REQUEST_REJECT_SUCCESS,
  VISIT_REQUEST_REMOVE,
} from '../actions/visitors';
import { defineListSlice } from '../defineListSlice';
import { filterItems, replaceItems } from '../lists';

export const badgesReducers = defineListSlice<{ badges: Badge[] }>('badges', (on) => {
  on(FETCH_BADGES_GET_SUCCESS, (badges, { payload }) => replaceItems(badges, payload.badges));

  for (const [fetched, type] of [
    [FETCH_BADGES_MEMBERSHIP_REQUESTS_GET_SUCCESS, BADGE_TYPE_MEMBERSHIP_REQUEST],
    [FETCH_BADGES_TICKETS_GET_SUCCESS, BADGE_TYPE_TICKET],
    [FETCH_BADGES_VISITORS_GET_SUCCESS, BADGE_TYPE_VISIT_REQUEST],
  ] as const)
    on(fetched, (badges, { meta, payload }) =>
      replaceItems(badges, [
        ...withoutBadges(badges, { type, organizationRef: meta.organizationId }),
        ...(payload.badges ?? []),
      ]),
    );

  for (const [dismissed, type] of [
    [FETCH_BADGES_BENEFITS_DISMISS_SUCCESS, BADGE_TYPE_BENEFIT],
    [FETCH_BADGES_EVENTS_DISMISS_SUCCESS, BADGE_TYPE_EVENT],
    [FETCH_BADGES_FEED_ACTIVITIES_DISMISS_SUCCESS, BADGE_TYPE_ACTIVITY],
    [FETCH_BADGES_PRODUCTS_DISMISS_SUCCESS, BADGE_TYPE_PRODUCT],
  ] as const)
    on(dismissed, (badges, { meta }) => withoutBadges(badges, { type, organizationRef: meta.organizationId }));

  on(FETCH_BADGES_NOTIFICATIONS_DISMISS_SUCCESS, (badges) => withoutBadges(badges, { type: BADGE_TYPE_NOTIFICATION }));
  on(FETCH_BADGES_RELEASE_NOTE_DISMISS_SUCCESS, (badges) => withoutBadges(badges, { type: BADGE_TYPE_RELEASE_NOTE }));
  on(FETCH_BADGES_FEED_ACTIVITY_DISMISS_SUCCESS, (badges, { meta }) =>
    withoutBadges(badges, { type: BADGE_TYPE_ACTIVITY, activityRef: meta.activityId }),
  );
  on(FETCH_BADGES_TICKET_DISMISS_SUCCESS, (badges, { meta }) =>
    withoutBadges(badges, { type: BADGE_TYPE_TICKET, ticketRef: meta.ticketId }),
  );

  const withoutMembershipRequest = (badges: Badge[], membershipRequestRef: string) =>
    withoutBadges(badges, { type: BADGE_TYPE_MEMBERSHIP_REQUEST, membershipRequestRef });
  on(
    [
      FETCH_MEMBERSHIP_REQUEST_APPROVE_SUCCESS,
      FETCH_MEMBERSHIP_REQUEST_DELETE_SUCCESS,
      FETCH_MEMBERSHIP_REQUEST_REJECT_SUCCESS,
    ],
    (badges, { meta }) => withoutMembershipRequest(badges, meta.membershipRequestId),
  );
  on(MEMBERSHIP_REQUEST_REMOVE, (badges, action) => withoutMembershipRequest(badges, action.membershipRequestId));

  const withoutVisitRequest = (badges: Badge[], visitRequestRef: string) =>
    withoutBadges(badges, { type: BADGE_TYPE_VISIT_REQUEST, visitRequestRef });
  on([FETCH_VISITORS_REQUEST_APPROVE_SUCCESS, FETCH_VISITORS_REQUEST_REJECT_SUCCESS], (badges, { meta }) =>
    withoutVisitRequest(badges, meta.visitRequestId),
  );
  on(VISIT_REQUEST_REMOVE, (badges, action) => withoutVisitRequest(badges, action.visitRequestId));
});

/** Removes the badges that match all of these values. */
function withoutBadges(badges: Badge[], values: Partial<Badge>): Badge[] {
  const fields = Object.keys(values) as (keyof Badge)[];
  return filterItems(badges, (badge) => fields.some((field) => badge[field] !== values[field]));
}
