import type { Event } from '@/data/records/event';
import { EVENT_ROLE_TYPE_HOST } from '@/data/records/eventUser';
import type { Data } from '../../data/data';
import { tell } from '../../telling';
import { findTicketOf, listTickets } from '../eventUsers/rules';

/**
 * Those who have a ticket, and the hosts, hear on the phone and by mail what becomes of an event. What is said of tickets
 * is for those who have one.
 */
export function tellEventUsers(data: Data, event: Event, news: string, newsOfTickets = '') {
  for (const userRef of new Set(listTickets(data, event).map((ticket) => ticket.userRef))) {
    const isHost = findTicketOf(data, event, userRef)?.role === EVENT_ROLE_TYPE_HOST;
    tellOfEvent(data, event, userRef, isHost ? news : `${news} ${newsOfTickets}`.trim());
  }
}

export function tellOfEvent(data: Data, event: Event, userRef: string, text: string) {
  const { id: eventId, organizationRef: organizationId, title } = event;
  const payload = { type: 'EVENT_PUSH', organizationId, eventId } as const;
  tell(data, userRef, { title, text, payload, page: `${organizationId}/events/${eventId}` });
}
