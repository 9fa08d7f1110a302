import type { EventUser } from '@/data/records/eventUser';
import {
  EVENT_USER_DELETE,
  FETCH_EVENT_DELETE_SUCCESS,
  FETCH_EVENT_GET_SUCCESS,
  FETCH_EVENT_USER_CHECKIN_SUCCESS,
  FETCH_EVENT_USER_CREATE_SUCCESS,
  FETCH_EVENT_USER_DELETE_SUCCESS,
  FETCH_EVENT_USER_GET_SUCCESS,
  FETCH_EVENT_USER_UPDATE_SUCCESS,
  FETCH_EVENT_USERS_HOSTS_ADD_SUCCESS,
} from '../actions/events';
import { defineListSlice } from '../defineListSlice';
import { addItems, filterItems, itemUpdateIfNotDeepEqualReducer, removeItem } from '../lists';

export const eventUsersReducers = defineListSlice<{ eventUsers: EventUser[] }>(
  'eventUsers',
  (on) => {
    on(FETCH_EVENT_GET_SUCCESS, (eventUsers, { payload }) =>
      replaceUsersOfEvent(eventUsers, payload.event?.id, payload.eventUsers),
    );
    on(FETCH_EVENT_USERS_HOSTS_ADD_SUCCESS, (eventUsers, { meta, payload }) =>
      replaceUsersOfEvent(eventUsers, meta.eventId, payload.eventUsers),
    );
    on(
      [
        FETCH_EVENT_USER_CHECKIN_SUCCESS,
        FETCH_EVENT_USER_CREATE_SUCCESS,
        FETCH_EVENT_USER_GET_SUCCESS,
        FETCH_EVENT_USER_UPDATE_SUCCESS,
      ],
      (eventUsers, { payload }) => itemUpdateIfNotDeepEqualReducer(eventUsers, payload.eventUser),
    );
    on(FETCH_EVENT_USER_DELETE_SUCCESS, (eventUsers, { meta }) => removeItem(eventUsers, meta.eventUserId));
    on(EVENT_USER_DELETE, (eventUsers, { eventUserId }) => removeItem(eventUsers, eventUserId));
    on(FETCH_EVENT_DELETE_SUCCESS, (eventUsers, { meta }) =>
      filterItems(eventUsers, ({ eventRef }) => eventRef !== meta.eventId),
    );
  },
  ({ event }) => event?.endDate,
);

/** Keeps the stored users if the response doesn't contain a list. */
const replaceUsersOfEvent = (
  eventUsers: EventUser[],
  eventId: string | undefined,
  received: EventUser[] | undefined,
) => (received ? addItems(eventUsers, received, ({ eventRef }) => eventRef !== eventId) : eventUsers);
