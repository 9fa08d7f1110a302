import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { Ticket } from '@/data/records/ticket';
import { FETCH_TICKET_UPDATE_STATUS_SUCCESS } from '@/data/store/actions/support';
import { decideOnTicket, type TicketDecision } from './decideOnTicket';

export const fetchTicketUpdateStatus = decideOnTicket(
  storeCall({
    request: ({ seen, ticketId, status }: TicketDecision & Pick<Ticket, 'status'>) =>
      put(path`/support/v1.0/tickets/${ticketId}/status`, { status, seen }),
    success: FETCH_TICKET_UPDATE_STATUS_SUCCESS,
  }),
);
