import type { Ticket } from '@/data/records/ticket';
import type { TicketActivity } from '@/data/records/ticketActivity';
import {
  FETCH_TICKET_COMMENT_CREATE_SUCCESS,
  FETCH_TICKET_COMMENT_DELETE_SUCCESS,
  FETCH_TICKET_CREATE_SUCCESS,
  FETCH_TICKET_GET_SUCCESS,
  FETCH_TICKET_UPDATE_ASSIGNEE_SUCCESS,
  FETCH_TICKET_UPDATE_STATUS_SUCCESS,
  FETCH_TICKET_UPDATE_TYPE_SUCCESS,
  FETCH_TICKETS_GET_SUCCESS,
} from '../actions/support';
import { defineSlice } from '../defineSlice';
import { addItem, addItems, filterItems, isOfOtherOrganization, removeItem } from '../lists';

interface State {
  tickets: Ticket[];
  /** Entries in the histories of the tickets. */
  activities: TicketActivity[];
}

export const supportReducers = defineSlice<State>({
  name: 'supportReducers',
  initial: { tickets: [], activities: [] },
  on: (on) => {
    on(FETCH_TICKETS_GET_SUCCESS, (state, { meta, payload }) => {
      const tickets = addItems(state.tickets, payload.tickets, isOfOtherOrganization(meta.organizationId));
      const ids = new Set(tickets.map(({ id }) => id));
      return { tickets, activities: filterItems(state.activities, ({ ticketRef }) => ids.has(ticketRef)) };
    });
    on(FETCH_TICKET_GET_SUCCESS, ({ tickets, activities }, { meta, payload }) => ({
      tickets: addItem(tickets, payload.ticket),
      activities: addItems(activities, payload.activities, ({ ticketRef }) => ticketRef !== meta.ticketId),
    }));
    on(FETCH_TICKET_CREATE_SUCCESS, ({ tickets, activities }, { payload }) => ({
      tickets: addItem(tickets, payload.ticket),
      activities: addItems(activities, payload.activities ?? []),
    }));
    on(
      [FETCH_TICKET_UPDATE_ASSIGNEE_SUCCESS, FETCH_TICKET_UPDATE_STATUS_SUCCESS, FETCH_TICKET_UPDATE_TYPE_SUCCESS],
      ({ tickets, activities }, { payload }) => ({
        tickets: addItem(tickets, payload.ticket),
        activities: addItem(activities, payload.activity),
      }),
    );
    on(FETCH_TICKET_COMMENT_CREATE_SUCCESS, ({ activities }, { payload }) => ({
      activities: addItem(activities, payload.activity),
    }));
    on(FETCH_TICKET_COMMENT_DELETE_SUCCESS, ({ activities }, { meta }) => ({
      activities: removeItem(activities, meta.activityId),
    }));
  },
});
