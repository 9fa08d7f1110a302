import { hasMembershipInNetwork } from '@/data/access/access';
import { transactionMoneyStatusIsPending } from '@/data/money/moneyTransactions';
import type { Event } from '@/data/records/event';
import { EVENT_ROLE_TYPE_HOST, type EventUser } from '@/data/records/eventUser';
import { isPaidByManagedCompany } from '@/features/bookings/rules/permissions';
import { getMemberships, getRole, isAdministrator, type RequestContext } from '../../access';
import { isNameVisible, serializeUser, serializeUserAtLocation } from '../../people';
import { serializeEvent } from '../events/serialize';
import { serializeOrganizationReference } from '../organizations/serialize';
import { listEventTickets } from './rules';

/**
 * A ticket or a host of an event. Payment details are only visible to the ticket holder, the managers of the paying
 * company and administrators.
 */
export function serializeEventUser(context: RequestContext, eventUser: EventUser): EventUser {
  const { billItem, paymentType, transaction, userDeletedBy, ...open } = eventUser;
  const { organizationRef, userRef } = eventUser;
  const event = context.data.events.find(({ id }) => id === eventUser.eventRef);
  const person = serializeUserAtLocation(context, organizationRef, userRef);
  const { requestId: paymentRequestId, url: paymentUrl } = transaction?.money?.payment ?? {};
  return {
    ...open,
    ...person,
    userOwner: person?.user,
    ...(canReadEventTicketDetails(context, eventUser) && {
      billItem,
      paymentType,
      transaction,
      paymentRequestId,
      paymentUrl,
      userDeletedBy: serializeUser(context, userDeletedBy?.id),
      membershipRefDeletedBy: serializeUserAtLocation(context, organizationRef, userDeletedBy?.id)?.membershipRef,
    }),
    event: event && {
      ...serializeEvent(context, event),
      organization: serializeOrganizationReference(context, event.organizationRef),
    },
  };
}

export const canReadEventTicketDetails = (context: RequestContext, ticket: EventUser) =>
  ticket.userRef === context.viewer?.userRef ||
  isAdministrator(context, ticket.organizationRef) ||
  isPaidByManagedCompany(ticket, getMemberships(context));

/** Whether the viewer can see that the user attends. Attendees can hide their name, hosts can't. */
export function isParticipantVisible(context: RequestContext, ticket: EventUser) {
  if (canReadEventTicketDetails(context, ticket)) return true;
  const user = serializeUser(context, ticket.userRef);
  const isOpen = ticket.role === EVENT_ROLE_TYPE_HOST || (user !== undefined && isNameVisible(context, user));
  return isOpen && !transactionMoneyStatusIsPending(ticket.transaction);
}

/** Attendees and hosts that the viewer can see. Viewers outside the network only see hosts and themselves. */
export function serializeEventUsers(context: RequestContext, event: Event): EventUser[] {
  const tickets = listEventTickets(context.data, event).filter((ticket) => isParticipantVisible(context, ticket));
  if (hasMembershipInNetwork(getRole(context, event.organizationRef)))
    return tickets.map((ticket) => serializeEventUser(context, ticket));
  return tickets
    .filter(({ role, userRef }) => role === EVENT_ROLE_TYPE_HOST || userRef === context.viewer?.userRef)
    .map((ticket) => {
      const { user, userOwner, ...open } = serializeEventUser(context, ticket);
      return {
        ...open,
        user: user && { id: user.id, name: user.name, surname: user.surname, photoUrl: user.photoUrl },
      };
    });
}
