import { hasMembershipInNetwork } from '@/data/access/access';
import {
  EXCEPTION_EVENT_USER_ALREADY_CHECKED_IN,
  EXCEPTION_EVENT_USER_IS_MISSING,
  EXCEPTION_INVALID_PARAMS,
} from '@/data/api/exceptions';
import { EVENT_ROLE_TYPE_ATTENDEE, type EventUser } from '@/data/records/eventUser';
import { NOTIFICATION_TYPE_EVENT_TICKET_CREATED } from '@/data/records/notification';
import { hasEventTicket } from '@/features/events/rules/eventTickets';
import { assertAdministrator, assertAllowed, getRole } from '../../access';
import type { AddAreaRoutes } from '../../api';
import { cancelEventTicket } from '../../cancellations';
import type { Data } from '../../data/data';
import { filterHistory } from '../../history';
import { sendConfirmationEmail } from '../../mails';
import { buy } from '../../money/purchases';
import { notifyAdministrators } from '../../notifications';
import { paginate } from '../../paging';
import { findNotDeleted, findRecord, parseObject, parseString, removeWhere } from '../../records';
import { RequestError } from '../../requestError';
import { createId } from '../../secrets';
import { findEventOfTicket, findVisibleEvent, isEventVisible } from '../events/access';
import { assertEventTicketsLeft, findEventTicketOfUser, getEventTicketOffer } from './rules';
import { canReadEventTicketDetails, isParticipantVisible, serializeEventUser } from './serialize';

export const addRoutes: AddAreaRoutes = ({ get, post, put, delete: remove }) => {
  get('/event_users/v1.0', (call) => {
    const { data, query } = call;
    const { 'endDate[gt]': after, 'endDate[lt]': before, includeDeleted } = query;
    const tickets = filterHistory(call, data.eventUsers, ({ userRef }) => userRef).filter((ticket) => {
      const endDate = Date.parse(findEventOfTicket(call, ticket).endDate);
      return (
        hasEventTicket(ticket) &&
        (includeDeleted === 'true' || !ticket.deleteDate) &&
        (!after || endDate > Date.parse(after)) &&
        (!before || endDate < Date.parse(before))
      );
    });
    const getStart = (ticket: EventUser) => findEventOfTicket(call, ticket).startDate;
    return paginate('eventUsers', tickets, query, getStart, (ticket) => serializeEventUser(call, ticket));
  });

  post('/event_users/v1.0', (call) => {
    const { body, data, viewer } = call;
    const { eventRef, paymentType } = parseObject(body.eventUser);
    const event = findVisibleEvent(call, eventRef);
    const own = findEventTicketOfUser(data, event, viewer.userRef);
    if (own) {
      const requestId = own.transaction?.money?.payment?.requestId;
      return { eventUser: serializeEventUser(call, own), paymentRequest: requestId ? { id: requestId } : undefined };
    }
    assertEventTicketsLeft(data, event);

    const { item, paymentRequest } = buy<EventUser>(call, {
      ...getEventTicketOffer(call, event),
      paymentType: parseString(paymentType),
      sold: event,
      title: event.title,
      create: (payment) => {
        const ticket: EventUser = {
          id: createId(),
          eventRef: event.id,
          organizationRef: event.organizationRef,
          role: EVENT_ROLE_TYPE_ATTENDEE,
          userRef: viewer.userRef,
          createDate: new Date().toISOString(),
          refundThreshold: event.refundThreshold,
          ...payment,
        };
        data.eventUsers.push(ticket);
        return ticket;
      },
      remove: ({ id }) => removeWhere(data.eventUsers, (ticket) => ticket.id === id),
      onBought: ({ id }) => {
        notifyAdministrators(call, event.organizationRef, NOTIFICATION_TYPE_EVENT_TICKET_CREATED, {
          event,
          eventTicket: { id },
        });
        const text = event.confirmationEmailTemplate || "You've successfully joined the event.";
        sendConfirmationEmail(data, viewer.userRef, event, text);
      },
    });
    return { eventUser: serializeEventUser(call, item), paymentRequest };
  });

  get('/event_users/v1.0/:eventUserId', (call) => {
    const ticket = findRecord(call.data.eventUsers, call.parameters.eventUserId, EXCEPTION_EVENT_USER_IS_MISSING);
    const isInNetwork = hasMembershipInNetwork(getRole(call, ticket.organizationRef));
    const isListed =
      isInNetwork && isEventVisible(call, findEventOfTicket(call, ticket)) && isParticipantVisible(call, ticket);
    assertAllowed(canReadEventTicketDetails(call, ticket) || isListed);
    return { eventUser: serializeEventUser(call, ticket) };
  });

  put('/event_users/v1.0/:eventUserId', (call) => {
    const ticket = findUncancelledEventTicket(call.data, call.parameters.eventUserId);
    assertAdministrator(call, ticket.organizationRef);
    if (parseObject(call.body.eventUser).role !== EVENT_ROLE_TYPE_ATTENDEE)
      throw new RequestError(EXCEPTION_INVALID_PARAMS, 'Hosts are named on their event.');
    ticket.role = EVENT_ROLE_TYPE_ATTENDEE;
    return { eventUser: serializeEventUser(call, ticket) };
  });

  post('/event_users/v1.0/:eventUserId/checkin', (call) => {
    const ticket = findUncancelledEventTicket(call.data, call.parameters.eventUserId);
    assertAdministrator(call, ticket.organizationRef);
    if (ticket.checkInDate) throw new RequestError(EXCEPTION_EVENT_USER_ALREADY_CHECKED_IN, 'They are here already.');
    if (findEventOfTicket(call, ticket).cancelDate)
      throw new RequestError(EXCEPTION_INVALID_PARAMS, 'The event was called off.');
    ticket.checkInDate = new Date().toISOString();
    return { eventUser: serializeEventUser(call, ticket) };
  });

  remove('/event_users/v1.0/:eventUserId', (call) => {
    const ticket = findUncancelledEventTicket(call.data, call.parameters.eventUserId);
    assertAllowed(canReadEventTicketDetails(call, ticket));
    return { refund: cancelEventTicket(call, ticket) };
  });
};

/** Finds a ticket to change. Cancelled tickets can only be read. */
const findUncancelledEventTicket = ({ eventUsers }: Data, id: unknown) =>
  findNotDeleted(eventUsers, id, EXCEPTION_EVENT_USER_IS_MISSING);
