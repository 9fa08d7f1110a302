import { postOnce } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { Ticket } from '@/data/records/ticket';
import { FETCH_TICKET_CREATE_SUCCESS } from '@/data/store/actions/support';

export const fetchTicketCreate = storeCall({
  request: ({ ticket }: { ticket: Pick<Ticket, 'description' | 'organizationRef' | 'type' | 'userRefRequester'> }) =>
    postOnce('/support/v1.0/tickets', { ticket }),
  success: FETCH_TICKET_CREATE_SUCCESS,
});
