import type { StoreCall } from '@/data/api/storeCall';
import { checkSeen, storeDecision } from '@/data/api/storeDecision';
import type { Ticket } from '@/data/records/ticket';
import { fetchTicketGet } from './fetchTicketGet';

/** A ticket, and how it stood for whoever changes that. */
export interface TicketDecision {
  ticketId: string;
  seen: Pick<Ticket, 'status' | 'type' | 'userRefAssignee'>;
}

/** For what administrators make of a ticket: a colleague may have taken it on since, or solved it. */
export const decideOnTicket = <Args extends TicketDecision, Result>(call: StoreCall<Args, Result>) =>
  storeDecision(fetchTicketGet, ({ seen }: Args, { payload }) => checkSeen(seen, payload.ticket), call);
