import type { Event } from '@/data/records/event';
import { EVENT_ROLE_TYPE_ATTENDEE } from '@/data/records/eventUser';
import { isAdministrator, type RequestContext } from '../../access';
import { listTickets } from '../eventUsers/rules';

/** An event, with who comes counted. What its mail will say is between the administrators and those who join. */
export function presentEvent(asking: RequestContext, event: Event): Event {
  const { confirmationEmailTemplate, ...open } = event;
  const tickets = listTickets(asking.data, event);
  return {
    ...open,
    ...(isAdministrator(asking, event.organizationRef) && { confirmationEmailTemplate }),
    attendeesCount: tickets.filter(({ role }) => role === EVENT_ROLE_TYPE_ATTENDEE).length,
    isJoined: tickets.some(({ userRef }) => userRef === asking.viewer?.userRef),
  };
}
