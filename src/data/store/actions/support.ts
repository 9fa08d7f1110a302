import type { Membership } from '@/data/records/membership';
import type { Ticket } from '@/data/records/ticket';
import type { TicketActivity } from '@/data/records/ticketActivity';
import { defineAnswer, defineDone } from '../defineAction';

/** A change that the history does not tell of brings no entry. */
type ChangeAnswer = { ticket: Ticket; activity?: TicketActivity };
type HistoryAnswer = { ticket: Ticket; activities: TicketActivity[] };

export const FETCH_TICKETS_GET_SUCCESS = defineAnswer<{ tickets: Ticket[] }, { organizationId: string }>(
  'FETCH_TICKETS_GET_SUCCESS',
);
export const FETCH_TICKET_GET_SUCCESS = defineAnswer<HistoryAnswer, { ticketId: string }>('FETCH_TICKET_GET_SUCCESS');
/** A ticket that was found after its answer got lost comes without its history. */
export const FETCH_TICKET_CREATE_SUCCESS = defineAnswer<{ ticket: Ticket; activities?: TicketActivity[] }>(
  'FETCH_TICKET_CREATE_SUCCESS',
);
export const FETCH_TICKET_UPDATE_ASSIGNEE_SUCCESS = defineAnswer<ChangeAnswer>('FETCH_TICKET_UPDATE_ASSIGNEE_SUCCESS');
export const FETCH_TICKET_UPDATE_STATUS_SUCCESS = defineAnswer<ChangeAnswer>('FETCH_TICKET_UPDATE_STATUS_SUCCESS');
export const FETCH_TICKET_UPDATE_TYPE_SUCCESS = defineAnswer<ChangeAnswer>('FETCH_TICKET_UPDATE_TYPE_SUCCESS');
export const FETCH_TICKET_COMMENT_CREATE_SUCCESS = defineAnswer<{ activity: TicketActivity }>(
  'FETCH_TICKET_COMMENT_CREATE_SUCCESS',
);
export const FETCH_TICKET_COMMENT_DELETE_SUCCESS = defineDone<{ activityId: string; ticketId: string }>(
  'FETCH_TICKET_COMMENT_DELETE_SUCCESS',
);

/** The members named are the location's support managers now, and nobody else is. */
export const FETCH_SUPPORT_MANAGERS_UPDATE_SUCCESS = defineAnswer<
  { membershipsWithSupportManagerPermission: Membership[] },
  { organizationId: string }
>('FETCH_SUPPORT_MANAGERS_UPDATE_SUCCESS');
