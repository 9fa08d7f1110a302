import type { Event } from '@/data/records/event';
import type { Data } from '../../data/data';
import { tell } from '../../telling';
import { listTickets } from '../eventUsers/rules';

/** Those who have a ticket, and the hosts, hear on the phone and by mail what becomes of an event. */
export function tellEventUsers(data: Data, event: Event, text: string) {
  for (const userRef of new Set(listTickets(data, event).map((ticket) => ticket.userRef)))
    tellOfEvent(data, event, userRef, text);
}

export function tellOfEvent(data: Data, event: Event, userRef: string, text: string) {
  const { id: eventId, organizationRef: organizationId, title } = event;
  const payload = { type: 'EVENT_PUSH', organizationId, eventId } as const;
  tell(data, userRef, { title, text, payload, page: `${organizationId}/events/${eventId}` });
}
