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
import { removeItem } from '../lists';
import { addOpenedItem, mergeSnapshotPage, type SnapshotRecords } from '../snapshotPages';

interface State extends Omit<SnapshotRecords<Event>, 'items'> {
  events: Event[];
}

export const eventsReducers = defineSlice<State>({
  name: 'eventsReducers',
  initial: { events: [], searchIndexes: [], openedIds: [] },
  transient: ['openedIds'],
  on: (on) => {
    on(FETCH_EVENTS_GET_SUCCESS, ({ events, ...lists }, { meta, payload }) => {
      const { items, searchIndexes } = mergeSnapshotPage({ items: events, ...lists }, meta, {
        ...payload,
        items: payload.events,
        deletedIds: payload.eventsDeleted,
      });
      return { events: items, searchIndexes };
    });
    on(
      [
        FETCH_EVENT_CANCEL_SUCCESS,
        FETCH_EVENT_CREATE_SUCCESS,
        FETCH_EVENT_DUPLICATE_SUCCESS,
        FETCH_EVENT_GET_SUCCESS,
        FETCH_EVENT_UPDATE_SUCCESS,
      ],
      ({ events, openedIds }, { payload }) => {
        const { items, ...opened } = addOpenedItem({ items: events, openedIds }, payload.event);
        return { events: items, ...opened };
      },
    );
    on(FETCH_EVENT_DELETE_SUCCESS, ({ events }, { meta }) => ({ events: removeItem(events, meta.eventId) }));
  },
});
