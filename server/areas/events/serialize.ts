import type { Event } from '@/data/records/event';
import { EVENT_ROLE_TYPE_ATTENDEE } from '@/data/records/eventUser';
import { isAdministrator, type RequestContext } from '../../access';
import { listEventTickets } from '../eventUsers/rules';

/** Adds the number of attendees. Only administrators can read the template of the confirmation email. */
export function serializeEvent(context: RequestContext, event: Event): Event {
  const { confirmationEmailTemplate, ...open } = event;
  const tickets = listEventTickets(context.data, event);
  return {
    ...open,
    ...(isAdministrator(context, event.organizationRef) && { confirmationEmailTemplate }),
    attendeesCount: tickets.filter(({ role }) => role === EVENT_ROLE_TYPE_ATTENDEE).length,
    isJoined: tickets.some(({ userRef }) => userRef === context.viewer?.userRef),
  };
}
