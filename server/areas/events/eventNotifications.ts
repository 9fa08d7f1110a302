import type { Event } from '@/data/records/event';
import { EVENT_ROLE_TYPE_HOST, type EventUser } from '@/data/records/eventUser';
import type { EventChange } from '@/features/events/rules/eventChange';
import { hasTicket, isTicketBought } from '@/features/events/rules/tickets';
import type { RequestContext } from '../../access';
import { isCurrent } from '../../records';
import { formatEventTime, notifyUser } from '../../userNotifications';
import { listTickets } from '../eventUsers/rules';
import { findEventOfTicket } from './access';

/** Hosts and whoever has a ticket hear what becomes of an event, and who has bought one, what that means for it. */
export function notifyParticipants(asking: RequestContext, tickets: EventUser[], text: string, ofRefund = '') {
  for (const ticket of tickets)
    notifyTicketHolder(
      asking,
      ticket,
      isTicketBought(ticket) && isCurrent(ticket) ? `${text} ${ofRefund}`.trim() : text,
    );
}

/** Of another place or time they hear what it is now. */
export function notifyOfChange(
  asking: RequestContext,
  event: Event,
  { hasOtherPlace, hasOtherTime, isMoved }: EventChange,
) {
  const { location } = event;
  const news = [
    hasOtherTime && `It now takes place ${formatEventTime(asking.data, event)}.`,
    hasOtherPlace && (location ? `The new location is “${location}”.` : 'The previous location no longer applies.'),
  ].filter(Boolean);
  const ofRefund = isMoved
    ? 'If you cancel your ticket before the event starts, you may be eligible for a refund.'
    : '';
  if (news.length > 0) notifyParticipants(asking, listTickets(asking.data, event), news.join(' '), ofRefund);
}

/** Somebody else has cancelled what ties a person to an event. */
export function notifyOfCancellation(asking: RequestContext, ticket: EventUser) {
  const news = [
    hasTicket(ticket) && 'Your ticket was canceled.',
    ticket.role === EVENT_ROLE_TYPE_HOST && 'You no longer host this event.',
  ];
  notifyTicketHolder(asking, ticket, news.filter(Boolean).join(' '));
}

/** The news lead to their ticket: people find it also when the event is deleted, or they have left the location. */
function notifyTicketHolder(asking: RequestContext, ticket: EventUser, text: string) {
  const { id, organizationRef, userRef } = ticket;
  const { title } = findEventOfTicket(asking, ticket);
  notifyUser(asking, userRef, { title, text, page: `${organizationRef}/events/ticket/${id}` });
}
