import type { Event } from '@/data/records/event';
import { EVENT_ROLE_TYPE_HOST, type EventUser } from '@/data/records/eventUser';
import type { EventChange } from '@/features/events/rules/eventChange';
import { hasEventTicket, isPaidEventTicket } from '@/features/events/rules/eventTickets';
import type { RequestContext } from '../../access';
import { isNotDeleted } from '../../records';
import { formatEventTime, notifyUser } from '../../userNotifications';
import { listEventTickets } from '../eventUsers/rules';
import { findEventOfTicket } from './access';

/** Notifies hosts and attendees of an event. `refundHint` is only added for users who have bought a ticket. */
export function notifyParticipants(context: RequestContext, tickets: EventUser[], text: string, refundHint = '') {
  for (const ticket of tickets)
    notifyEventTicketHolder(
      context,
      ticket,
      isPaidEventTicket(ticket) && isNotDeleted(ticket) ? `${text} ${refundHint}`.trim() : text,
    );
}

/** Notifies hosts and attendees of a new place or time. */
export function notifyOfChange(
  context: RequestContext,
  event: Event,
  { hasOtherPlace, hasOtherTime, isMoved }: EventChange,
) {
  const { location } = event;
  const messages = [
    hasOtherTime && `It now takes place ${formatEventTime(context.data, event)}.`,
    hasOtherPlace && (location ? `The new location is “${location}”.` : 'The previous location no longer applies.'),
  ].filter(Boolean);
  const refundHint = isMoved
    ? 'If you cancel your ticket before the event starts, you may be eligible for a refund.'
    : '';
  if (messages.length > 0)
    notifyParticipants(context, listEventTickets(context.data, event), messages.join(' '), refundHint);
}

/** Called when another user has removed someone's ticket or host role. */
export function notifyOfCancellation(context: RequestContext, ticket: EventUser) {
  const messages = [
    hasEventTicket(ticket) && 'Your ticket was canceled.',
    ticket.role === EVENT_ROLE_TYPE_HOST && 'You no longer host this event.',
  ];
  notifyEventTicketHolder(context, ticket, messages.filter(Boolean).join(' '));
}

/** Links to the ticket, because users can still open it after the event was deleted or they have left the location. */
function notifyEventTicketHolder(context: RequestContext, ticket: EventUser, text: string) {
  const { id, organizationRef, userRef } = ticket;
  const { title } = findEventOfTicket(context, ticket);
  notifyUser(context, userRef, { title, text, page: `${organizationRef}/events/ticket/${id}` });
}
