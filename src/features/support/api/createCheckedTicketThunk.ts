import type { ThunkCreator } from '@/data/api/createApiThunk';
import { createCheckedThunk, throwIfChanged } from '@/data/api/createCheckedThunk';
import type { Ticket } from '@/data/records/ticket';
import { fetchTicketGet } from './fetchTicketGet';

/** A ticket, and its values as shown to the administrator who changes it. */
export interface CheckedTicketArgs {
  ticketId: string;
  seen: Pick<Ticket, 'status' | 'type' | 'userRefAssignee'>;
}

/**
 * Creates a call with which an administrator changes a ticket. It fails if a colleague has assigned or solved the
 * ticket in the meantime.
 */
export const createCheckedTicketThunk = <Args extends CheckedTicketArgs, Result>(call: ThunkCreator<Args, Result>) =>
  createCheckedThunk(fetchTicketGet, ({ seen }: Args, { payload }) => throwIfChanged(seen, payload.ticket), call);
