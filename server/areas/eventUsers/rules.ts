import { EXCEPTION_INVALID_PARAMS } from '@/data/api/exceptions';
import { EVENT_APPLICATION_TYPE_BY_PURCHASE, type Event } from '@/data/records/event';
import { EVENT_ROLE_TYPE_ATTENDEE } from '@/data/records/eventUser';
import { findOrganization } from '../../access';
import type { Call } from '../../api';
import type { Data } from '../../data/data';
import type { Offer } from '../../money/quotes';
import { RequestError } from '../../requestError';

/** Tickets and hosts of an event, without cancelled tickets. */
export const listEventTickets = ({ eventUsers }: Data, event: Event) =>
  eventUsers.filter(({ eventRef, deleteDate }) => eventRef === event.id && !deleteDate);

export const findEventTicketOfUser = (data: Data, event: Event, userRef: string) =>
  listEventTickets(data, event).find((ticket) => ticket.userRef === userRef);

export function getEventTicketOffer(call: Call, event: Event): Offer {
  const { creditsPrice, isCreditsEnabled, isMoneyEnabled, moneyPrice } = event;
  return {
    organization: findOrganization(call, event.organizationRef),
    userRef: call.viewer.userRef,
    goods: 'Event',
    price: { credits: isCreditsEnabled ? creditsPrice : undefined, money: isMoneyEnabled ? moneyPrice : undefined },
    units: 1,
  };
}

/** Throws if the event is sold out or not open for registration. Tickets with a pending payment count as sold. */
export function assertEventTicketsLeft(data: Data, event: Event) {
  const attendees = listEventTickets(data, event).filter(({ role }) => role === EVENT_ROLE_TYPE_ATTENDEE);
  const isSoldOut = event.hasLimitedAttendees && attendees.length >= (event.maxAttendees ?? 0);
  const isOpen =
    event.applicationType === EVENT_APPLICATION_TYPE_BY_PURCHASE &&
    !event.cancelDate &&
    Date.parse(event.endDate) > Date.now();
  if (isSoldOut || !isOpen) throw new RequestError(EXCEPTION_INVALID_PARAMS, 'There are no tickets left.');
}
