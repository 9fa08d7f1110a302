import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import type { Ticket } from '@/data/records/ticket';
import { FETCH_TICKET_UPDATE_STATUS_SUCCESS } from '@/data/store/actions/support';
import { createTicketThunkWithConflictCheck, type ShownTicketArgs } from './createTicketThunkWithConflictCheck';

export const fetchTicketUpdateStatus = createTicketThunkWithConflictCheck(
  createApiThunk({
    request: ({ seen, ticketId, status }: ShownTicketArgs & Pick<Ticket, 'status'>) =>
      put(path`/support/v1.0/tickets/${ticketId}/status`, { status, seen }),
    success: FETCH_TICKET_UPDATE_STATUS_SUCCESS,
  }),
);
