import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import type { Ticket } from '@/data/records/ticket';
import { FETCH_TICKET_UPDATE_TYPE_SUCCESS } from '@/data/store/actions/support';
import { createTicketThunkWithConflictCheck, type ShownTicketArgs } from './createTicketThunkWithConflictCheck';

export const fetchTicketUpdateType = createTicketThunkWithConflictCheck(
  createApiThunk({
    request: ({ seen, ticketId, type }: ShownTicketArgs & Pick<Ticket, 'type'>) =>
      put(path`/support/v1.0/tickets/${ticketId}/type`, { type, seen }),
    success: FETCH_TICKET_UPDATE_TYPE_SUCCESS,
  }),
);
