import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import type { Ticket } from '@/data/records/ticket';
import { FETCH_TICKET_UPDATE_ASSIGNEE_SUCCESS } from '@/data/store/actions/support';
import { createTicketThunkWithConflictCheck, type ShownTicketArgs } from './createTicketThunkWithConflictCheck';

/** Assigns a ticket to an administrator. If `userRefAssignee` is null, removes the assignee. */
export const fetchTicketUpdateAssignee = createTicketThunkWithConflictCheck(
  createApiThunk({
    request: ({ seen, ticketId, userRefAssignee }: ShownTicketArgs & Pick<Ticket, 'userRefAssignee'>) =>
      put(path`/support/v1.0/tickets/${ticketId}/assignee`, { userRefAssignee, seen }),
    success: FETCH_TICKET_UPDATE_ASSIGNEE_SUCCESS,
  }),
);
