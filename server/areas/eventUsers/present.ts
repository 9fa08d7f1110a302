import { hasMembershipInNetwork } from '@/data/access/access';
import { transactionMoneyStatusIsPending } from '@/data/money/moneyTransactions';
import type { Event } from '@/data/records/event';
import { EVENT_ROLE_TYPE_HOST, type EventUser } from '@/data/records/eventUser';
import { isPaidByManagedCompany } from '@/features/bookings/rules/permissions';
import { getMemberships, getRole, isAdministrator, type RequestContext } from '../../access';
import { isNameVisible, presentParticipant, presentUser } from '../../people';
import { presentEvent } from '../events/present';
import { presentOrganizationReference } from '../organizations/present';
import { listTickets } from './rules';

/** A ticket or a host. How a ticket was paid is between its holder, who pays for it and the administrators. */
export function presentEventUser(asking: RequestContext, eventUser: EventUser): EventUser {
  const { billItem, paymentType, transaction, userDeletedBy, ...open } = eventUser;
  const { organizationRef, userRef } = eventUser;
  const event = asking.data.events.find(({ id }) => id === eventUser.eventRef);
  const person = presentParticipant(asking, organizationRef, userRef);
  const { requestId: paymentRequestId, url: paymentUrl } = transaction?.money?.payment ?? {};
  return {
    ...open,
    ...person,
    userOwner: person?.user,
    ...(canReadTicketDetails(asking, eventUser) && {
      billItem,
      paymentType,
      transaction,
      paymentRequestId,
      paymentUrl,
      userDeletedBy: presentUser(asking, userDeletedBy?.id),
      membershipRefDeletedBy: presentParticipant(asking, organizationRef, userDeletedBy?.id)?.membershipRef,
    }),
    event: event && {
      ...presentEvent(asking, event),
      organization: presentOrganizationReference(asking, event.organizationRef),
    },
  };
}

export const canReadTicketDetails = (asking: RequestContext, ticket: EventUser) =>
  ticket.userRef === asking.viewer?.userRef ||
  isAdministrator(asking, ticket.organizationRef) ||
  isPaidByManagedCompany(ticket, getMemberships(asking));

/** Whether the viewer may know that somebody comes. People choose who reads their name; who to turn to is no secret. */
export function isParticipantVisible(asking: RequestContext, ticket: EventUser) {
  if (canReadTicketDetails(asking, ticket)) return true;
  const user = presentUser(asking, ticket.userRef);
  const isOpen = ticket.role === EVENT_ROLE_TYPE_HOST || (user !== undefined && isNameVisible(asking, user));
  return isOpen && !transactionMoneyStatusIsPending(ticket.transaction);
}

/** Who comes, as far as the viewer may know. Outside of the network only the hosts are named. */
export function presentEventUsers(asking: RequestContext, event: Event): EventUser[] {
  const tickets = listTickets(asking.data, event).filter((ticket) => isParticipantVisible(asking, ticket));
  if (hasMembershipInNetwork(getRole(asking, event.organizationRef)))
    return tickets.map((ticket) => presentEventUser(asking, ticket));
  return tickets
    .filter(({ role, userRef }) => role === EVENT_ROLE_TYPE_HOST || userRef === asking.viewer?.userRef)
    .map((ticket) => {
      const { user, userOwner, ...open } = presentEventUser(asking, ticket);
      return {
        ...open,
        user: user && { id: user.id, name: user.name, surname: user.surname, photoUrl: user.photoUrl },
      };
    });
}
