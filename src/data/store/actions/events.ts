import type { Event } from '@/data/records/event';
import type { EventUser } from '@/data/records/eventUser';
import type { PaymentRequest } from '@/data/records/paymentRequest';
import type { Refund } from '@/data/records/refund';
import { defineAction, defineAnswer, defineDone } from '../defineAction';
import type { SearchAnswer, SearchMeta } from '../searchIndexes';

type Answer = { event: Event };
type UserAnswer = { eventUser: EventUser };

export const FETCH_EVENTS_GET_SUCCESS = defineAnswer<
  SearchAnswer & { events: Event[]; eventsDeleted: string[] },
  SearchMeta
>('FETCH_EVENTS_GET_SUCCESS');
export const FETCH_EVENT_GET_SUCCESS = defineAnswer<Answer & { eventUsers?: EventUser[] }>('FETCH_EVENT_GET_SUCCESS');
export const FETCH_EVENT_CREATE_SUCCESS = defineAnswer<Answer>('FETCH_EVENT_CREATE_SUCCESS');
export const FETCH_EVENT_UPDATE_SUCCESS = defineAnswer<Answer>('FETCH_EVENT_UPDATE_SUCCESS');
export const FETCH_EVENT_CANCEL_SUCCESS = defineAnswer<Answer>('FETCH_EVENT_CANCEL_SUCCESS');
export const FETCH_EVENT_DUPLICATE_SUCCESS = defineAnswer<Answer>('FETCH_EVENT_DUPLICATE_SUCCESS');
export const FETCH_EVENT_DELETE_SUCCESS = defineDone<{ eventId: string }>('FETCH_EVENT_DELETE_SUCCESS');

/** The answer holds everybody at the event. */
export const FETCH_EVENT_USERS_HOSTS_ADD_SUCCESS = defineAnswer<{ eventUsers?: EventUser[] }, { eventId: string }>(
  'FETCH_EVENT_USERS_HOSTS_ADD_SUCCESS',
);
export const FETCH_EVENT_USER_GET_SUCCESS = defineAnswer<UserAnswer>('FETCH_EVENT_USER_GET_SUCCESS');
export const FETCH_EVENT_USER_CREATE_SUCCESS = defineAnswer<UserAnswer & { paymentRequest?: PaymentRequest }>(
  'FETCH_EVENT_USER_CREATE_SUCCESS',
);
export const FETCH_EVENT_USER_UPDATE_SUCCESS = defineAnswer<UserAnswer>('FETCH_EVENT_USER_UPDATE_SUCCESS');
export const FETCH_EVENT_USER_CHECKIN_SUCCESS = defineAnswer<UserAnswer>('FETCH_EVENT_USER_CHECKIN_SUCCESS');
export const FETCH_EVENT_USER_DELETE_SUCCESS = defineAnswer<{ refund?: Refund }, { eventUserId: string }>(
  'FETCH_EVENT_USER_DELETE_SUCCESS',
);
export const EVENT_USER_DELETE = defineAction<{ eventUserId: string }>('EVENT_USER_DELETE');
