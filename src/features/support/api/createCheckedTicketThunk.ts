import type { ThunkCreator } from '@/data/api/createApiThunk';
import { createCheckedThunk, throwIfChanged } from '@/data/api/createCheckedThunk';
import type { Ticket } from '@/data/records/ticket';
import { fetchTicketGet } from './fetchTicketGet';

/** A ticket, and how it stood for whoever changes that. */
export interface CheckedTicketArgs {
  ticketId: string;
  seen: Pick<Ticket, 'status' | 'type' | 'userRefAssignee'>;
}

/** For what administrators make of a ticket: a colleague may have taken it on since, or solved it. */
export const createCheckedTicketThunk = <Args extends CheckedTicketArgs, Result>(call: ThunkCreator<Args, Result>) =>
  createCheckedThunk(fetchTicketGet, ({ seen }: Args, { payload }) => throwIfChanged(seen, payload.ticket), call);
