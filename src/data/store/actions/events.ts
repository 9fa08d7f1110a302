import type { Event } from '@/data/records/event';
import type { EventUser } from '@/data/records/eventUser';
import type { PaymentRequest } from '@/data/records/paymentRequest';
import type { Refund } from '@/data/records/refund';
import { defineAction, defineResponseAction, defineVoidAction } from '../defineAction';
import type { SnapshotPage, SnapshotPageMeta } from '../snapshotPages';

type EventResponse = { event: Event };
type EventUserResponse = { eventUser: EventUser };

export const FETCH_EVENTS_GET_SUCCESS = defineResponseAction<
  SnapshotPage & { events: Event[]; eventsDeleted: string[] },
  SnapshotPageMeta
>('FETCH_EVENTS_GET_SUCCESS');
export const FETCH_EVENT_GET_SUCCESS = defineResponseAction<EventResponse & { eventUsers?: EventUser[] }>(
  'FETCH_EVENT_GET_SUCCESS',
);
export const FETCH_EVENT_CREATE_SUCCESS = defineResponseAction<EventResponse>('FETCH_EVENT_CREATE_SUCCESS');
export const FETCH_EVENT_UPDATE_SUCCESS = defineResponseAction<EventResponse>('FETCH_EVENT_UPDATE_SUCCESS');
export const FETCH_EVENT_CANCEL_SUCCESS = defineResponseAction<EventResponse>('FETCH_EVENT_CANCEL_SUCCESS');
export const FETCH_EVENT_DUPLICATE_SUCCESS = defineResponseAction<EventResponse>('FETCH_EVENT_DUPLICATE_SUCCESS');
export const FETCH_EVENT_DELETE_SUCCESS = defineVoidAction<{ eventId: string }>('FETCH_EVENT_DELETE_SUCCESS');

/** The response contains all users of the event. */
export const FETCH_EVENT_USERS_HOSTS_ADD_SUCCESS = defineResponseAction<
  { eventUsers?: EventUser[] },
  { eventId: string }
>('FETCH_EVENT_USERS_HOSTS_ADD_SUCCESS');
export const FETCH_EVENT_USER_GET_SUCCESS = defineResponseAction<EventUserResponse>('FETCH_EVENT_USER_GET_SUCCESS');
export const FETCH_EVENT_USER_CREATE_SUCCESS = defineResponseAction<
  EventUserResponse & { paymentRequest?: PaymentRequest }
>('FETCH_EVENT_USER_CREATE_SUCCESS');
export const FETCH_EVENT_USER_UPDATE_SUCCESS = defineResponseAction<EventUserResponse>(
  'FETCH_EVENT_USER_UPDATE_SUCCESS',
);
export const FETCH_EVENT_USER_CHECKIN_SUCCESS = defineResponseAction<EventUserResponse>(
  'FETCH_EVENT_USER_CHECKIN_SUCCESS',
);
export const FETCH_EVENT_USER_DELETE_SUCCESS = defineResponseAction<{ refund?: Refund }, { eventUserId: string }>(
  'FETCH_EVENT_USER_DELETE_SUCCESS',
);
export const EVENT_USER_DELETE = defineAction<{ eventUserId: string }>('EVENT_USER_DELETE');
