import type { ThunkCreator } from '@/data/api/createApiThunk';
import { createThunkWithConflictCheck, throwIfChanged } from '@/data/api/createThunkWithConflictCheck';
import type { Ticket } from '@/data/records/ticket';
import { fetchTicketGet } from './fetchTicketGet';

/** A ticket, and its values as shown to the administrator who changes it. */
export interface ShownTicketArgs {
  ticketId: string;
  seen: Pick<Ticket, 'status' | 'type' | 'userRefAssignee'>;
}

/**
 * Creates a call with which an administrator changes a ticket. It fails if a colleague has assigned or solved the
 * ticket in the meantime.
 */
export const createTicketThunkWithConflictCheck = <Args extends ShownTicketArgs, Result>(
  call: ThunkCreator<Args, Result>,
) =>
  createThunkWithConflictCheck(
    fetchTicketGet,
    ({ seen }: Args, { payload }) => throwIfChanged(seen, payload.ticket),
    call,
  );
