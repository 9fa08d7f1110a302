import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { Ticket } from '@/data/records/ticket';
import { FETCH_TICKET_UPDATE_TYPE_SUCCESS } from '@/data/store/actions/support';
import { decideOnTicket, type TicketDecision } from './decideOnTicket';

export const fetchTicketUpdateType = decideOnTicket(
  storeCall({
    request: ({ seen, ticketId, type }: TicketDecision & Pick<Ticket, 'type'>) =>
      put(path`/support/v1.0/tickets/${ticketId}/type`, { type, seen }),
    success: FETCH_TICKET_UPDATE_TYPE_SUCCESS,
  }),
);
