import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { Ticket } from '@/data/records/ticket';
import { FETCH_TICKET_UPDATE_ASSIGNEE_SUCCESS } from '@/data/store/actions/support';
import { decideOnTicket, type TicketDecision } from './decideOnTicket';

/** Nobody works on a ticket whose assignee is null. */
export const fetchTicketUpdateAssignee = decideOnTicket(
  storeCall({
    request: ({ seen, ticketId, userRefAssignee }: TicketDecision & Pick<Ticket, 'userRefAssignee'>) =>
      put(path`/support/v1.0/tickets/${ticketId}/assignee`, { userRefAssignee, seen }),
    success: FETCH_TICKET_UPDATE_ASSIGNEE_SUCCESS,
  }),
);
