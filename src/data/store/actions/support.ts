import type { Membership } from '@/data/records/membership';
import type { Ticket } from '@/data/records/ticket';
import type { TicketActivity } from '@/data/records/ticketActivity';
import { defineResponseAction, defineVoidAction } from '../defineAction';

/** `activity` is missing if the change isn't part of the ticket's history. */
type TicketChangeResponse = { ticket: Ticket; activity?: TicketActivity };
type TicketHistoryResponse = { ticket: Ticket; activities: TicketActivity[] };

export const FETCH_TICKETS_GET_SUCCESS = defineResponseAction<{ tickets: Ticket[] }, { organizationId: string }>(
  'FETCH_TICKETS_GET_SUCCESS',
);
export const FETCH_TICKET_GET_SUCCESS = defineResponseAction<TicketHistoryResponse, { ticketId: string }>(
  'FETCH_TICKET_GET_SUCCESS',
);
/** `activities` is missing if the response got lost, and the app has found the ticket in a list instead. */
export const FETCH_TICKET_CREATE_SUCCESS = defineResponseAction<{ ticket: Ticket; activities?: TicketActivity[] }>(
  'FETCH_TICKET_CREATE_SUCCESS',
);
export const FETCH_TICKET_UPDATE_ASSIGNEE_SUCCESS = defineResponseAction<TicketChangeResponse>(
  'FETCH_TICKET_UPDATE_ASSIGNEE_SUCCESS',
);
export const FETCH_TICKET_UPDATE_STATUS_SUCCESS = defineResponseAction<TicketChangeResponse>(
  'FETCH_TICKET_UPDATE_STATUS_SUCCESS',
);
export const FETCH_TICKET_UPDATE_TYPE_SUCCESS = defineResponseAction<TicketChangeResponse>(
  'FETCH_TICKET_UPDATE_TYPE_SUCCESS',
);
export const FETCH_TICKET_COMMENT_CREATE_SUCCESS = defineResponseAction<{ activity: TicketActivity }>(
  'FETCH_TICKET_COMMENT_CREATE_SUCCESS',
);
export const FETCH_TICKET_COMMENT_DELETE_SUCCESS = defineVoidAction<{ activityId: string; ticketId: string }>(
  'FETCH_TICKET_COMMENT_DELETE_SUCCESS',
);

/** The response contains all support managers of the location. */
export const FETCH_SUPPORT_MANAGERS_UPDATE_SUCCESS = defineResponseAction<
  { membershipsWithSupportManagerPermission: Membership[] },
  { organizationId: string }
>('FETCH_SUPPORT_MANAGERS_UPDATE_SUCCESS');
