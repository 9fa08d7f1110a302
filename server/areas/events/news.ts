import type { Event } from '@/data/records/event';
import type { Data } from '../../data/data';
import { sendMail } from '../../mails';
import { ownOrigin } from '../../ownOrigin';
import { sendPush } from '../../pushes';
import { listTickets } from '../eventUsers/rules';

/** Those who have a ticket, and the hosts, hear on the phone and by mail what becomes of an event. */
export function tellEventUsers(data: Data, event: Event, text: string) {
  const { id: eventId, organizationRef: organizationId, title } = event;
  const link = `${ownOrigin}/suite/organizations/${organizationId}/events/${eventId}`;
  const userRefs = listTickets(data, event).map(({ userRef }) => userRef);
  for (const { email, userRef } of data.accounts.filter((account) => userRefs.includes(account.userRef))) {
    sendPush(data, userRef, { title, body: text, payload: { type: 'EVENT_PUSH', organizationId, eventId } });
    if (email) sendMail(data, { to: email, subject: title, text, link });
  }
}
