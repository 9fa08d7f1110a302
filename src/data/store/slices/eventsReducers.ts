import type { Event } from '@/data/records/event';
import {
  FETCH_EVENT_CANCEL_SUCCESS,
  FETCH_EVENT_CREATE_SUCCESS,
  FETCH_EVENT_DELETE_SUCCESS,
  FETCH_EVENT_DUPLICATE_SUCCESS,
  FETCH_EVENT_GET_SUCCESS,
  FETCH_EVENT_UPDATE_SUCCESS,
  FETCH_EVENTS_GET_SUCCESS,
} from '../actions/events';
import { defineSlice } from '../defineSlice';
import { itemRemoveReducer, itemUpdateIfNotDeepEqualReducer } from '../lists';
import { type SearchIndex, searchPageReducer } from '../searchIndexes';

interface State {
  events: Event[];
  searchIndexes: SearchIndex[];
}

export const eventsReducers = defineSlice<State>({
  name: 'eventsReducers',
  initial: { events: [], searchIndexes: [] },
  on: (on) => {
    on(FETCH_EVENTS_GET_SUCCESS, ({ events, searchIndexes }, { meta, payload }) => {
      const { items, ...indexes } = searchPageReducer(events, searchIndexes, meta, {
        ...payload,
        items: payload.events,
        deletedIds: payload.eventsDeleted,
      });
      return { events: items, ...indexes };
    });
    on(
      [
        FETCH_EVENT_CANCEL_SUCCESS,
        FETCH_EVENT_CREATE_SUCCESS,
        FETCH_EVENT_DUPLICATE_SUCCESS,
        FETCH_EVENT_GET_SUCCESS,
        FETCH_EVENT_UPDATE_SUCCESS,
      ],
      ({ events }, { payload }) => ({ events: itemUpdateIfNotDeepEqualReducer(events, payload.event) }),
    );
    on(FETCH_EVENT_DELETE_SUCCESS, ({ events }, { meta }) => ({ events: itemRemoveReducer(events, meta.eventId) }));
  },
});
