import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import { FETCH_TICKET_GET_SUCCESS } from '@/data/store/actions/support';

export const fetchTicketGet = createApiThunk({
  request: ({ ticketId }: { ticketId: string }) => get(path`/support/v1.0/tickets/${ticketId}`),
  success: FETCH_TICKET_GET_SUCCESS,
  meta: ({ ticketId }) => ({ ticketId }),
});
