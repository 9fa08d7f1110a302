import { EXCEPTION_INVALID_PARAMS } from '@/data/api/exceptions';
import { BADGE_TYPE_EVENT } from '@/data/records/badge';
import { EVENT_APPLICATION_TYPE_BY_PURCHASE, EVENT_APPLICATION_TYPE_NONE, type Event } from '@/data/records/event';
import { EVENT_ROLE_TYPE_HOST } from '@/data/records/eventUser';
import { REFUND_THRESHOLD_ZERO_MINUTES } from '@/data/records/refund';
import { describeEventChange } from '@/features/events/rules/eventChange';
import { assertAdministrator, assertAllowed, findMembershipOfUser, findOrganization } from '../../access';
import type { AddAreaRoutes, Call } from '../../api';
import type { Data } from '../../data/data';
import { free } from '../../data/payments';
import {
  isBoolean,
  isFilledTitle,
  isNonNegativeNumber,
  isOneOf,
  isSingleLineText,
  isText,
  isVisibilityType,
  nullable,
  parseFields,
  type Validators,
} from '../../fields';
import { isUpcoming, sortByDate } from '../../history';
import { addCrudRoutesWithMedia, updateBadges } from '../../managedRecords';
import { createQuote } from '../../money/quotes';
import { cancelAndRefund, isUnpaid } from '../../money/refunds';
import { paginateSnapshot } from '../../paging';
import { parseDate, parseObject } from '../../records';
import { RequestError } from '../../requestError';
import { createId } from '../../secrets';
import { findEventTicketOfUser, getEventTicketOffer, listEventTickets } from '../eventUsers/rules';
import { serializeEventUsers } from '../eventUsers/serialize';
import { findEvent, findVisibleEvent, isEventVisible } from './access';
import { notifyOfChange, notifyParticipants } from './eventNotifications';
import { serializeEvent } from './serialize';

const CANCELED = 'This event was canceled.';

const validators: Validators<Event> = {
  title: isFilledTitle,
  location: isSingleLineText,
  description: isText,
  hasLimitedAttendees: isBoolean,
  maxAttendees: nullable(isNonNegativeNumber),
  applicationType: isOneOf([EVENT_APPLICATION_TYPE_BY_PURCHASE, EVENT_APPLICATION_TYPE_NONE]),
  isCreditsEnabled: isBoolean,
  creditsPrice: nullable(isNonNegativeNumber),
  isMoneyEnabled: isBoolean,
  moneyPrice: nullable(isNonNegativeNumber),
  refundThreshold: isText,
  confirmationEmailEnabled: isBoolean,
  confirmationEmailTemplate: isText,
  visibilityType: isVisibilityType,
  imageKey: isText,
};

export const addRoutes: AddAreaRoutes = (api) => {
  const { get, post, put, open } = api;

  addCrudRoutesWithMedia<Event>(api, '/events/v1.0', {
    name: 'event',
    getRecords: ({ events }) => events,
    notFoundType: EXCEPTION_INVALID_PARAMS,
    read: parseEvent,
    isVisible: isEventVisible,
    present: serializeEvent,
    badgeType: BADGE_TYPE_EVENT,
    onChange: updateTicketsOfEvent,
    onDelete: cancelEventTickets,
  });

  open.get('/events/v1.0', (call) => {
    const { data, query } = call;
    const organization = findOrganization(call, query.organizationRef);
    const events = data.events.filter(
      (event) => event.organizationRef === organization.id && isEventVisible(call, event),
    );
    return paginateSnapshot('events', sortUpcomingFirst(events), query, (event) => serializeEvent(call, event));
  });

  open.get('/events/v1.0/:eventId', (call) => {
    const event = findEvent(call, call.parameters.eventId);
    if (isEventVisible(call, event))
      return { event: serializeEvent(call, event), eventUsers: serializeEventUsers(call, event) };
    // The app needs these fields to decide whether signing in would give access.
    const { id, organizationRef, visibilityType } = event;
    return { event: { id, organizationRef, visibilityType } };
  });

  const findOwnEvent = (call: Call<{ eventId: string }>) => {
    const event = findEvent(call, call.parameters.eventId);
    assertAdministrator(call, event.organizationRef);
    return event;
  };

  put('/events/v1.0/:eventId/cancel', (call) => {
    const event = findOwnEvent(call);
    if (!event.cancelDate) {
      event.cancelDate = new Date().toISOString();
      const tickets = listEventTickets(call.data, event);
      // Cancel unpaid tickets. Paid ones are refunded when their holders cancel them.
      for (const ticket of tickets)
        if (isUnpaid(call.data, ticket)) cancelAndRefund(call, ticket, 'Event', { isTooLate: false });
      notifyParticipants(call, tickets, CANCELED, 'You may be eligible for a refund once you cancel your ticket.');
    }
    return { event: serializeEvent(call, event) };
  });

  post('/events/v1.0/:eventId/copy', (call) => {
    const copy: Event = { ...findOwnEvent(call), id: createId(), cancelDate: undefined };
    call.data.events.push(copy);
    updateBadges(call, copy, { badgeType: BADGE_TYPE_EVENT, isVisible: isEventVisible });
    return { event: serializeEvent(call, copy) };
  });

  put('/events/v1.0/:eventId/hosts', (call) => {
    const { body, data } = call;
    const event = findOwnEvent(call);
    const sent = Array.isArray(body.eventUsers) ? body.eventUsers : [];
    const userRefs = sent.map((host) => parseObject(host).userRef);
    const hosts = data.accounts.filter(({ userRef }) => userRefs.includes(userRef));
    assertAllowed(hosts.every(({ userRef }) => findMembershipOfUser(data, event.organizationRef, userRef)));
    for (const { userRef } of hosts) {
      const ticket = findEventTicketOfUser(data, event, userRef);
      if (ticket) ticket.role = EVENT_ROLE_TYPE_HOST;
      else
        data.eventUsers.push({
          id: createId(),
          eventRef: event.id,
          organizationRef: event.organizationRef,
          role: EVENT_ROLE_TYPE_HOST,
          userRef,
          createDate: new Date().toISOString(),
          ...free,
        });
    }
    return { eventUsers: serializeEventUsers(call, event) };
  });

  get('/events/v1.0/:eventId/payment_methods', (call) =>
    createQuote(call, getEventTicketOffer(call, findVisibleEvent(call, call.parameters.eventId))),
  );
};

function parseEvent(sent: Record<string, unknown>, _: Data, stored: Partial<Event>): Partial<Event> {
  const startDate = parseDate(sent.startDate ?? stored.startDate);
  const endDate = parseDate(sent.endDate ?? stored.endDate);
  if (!startDate || !endDate || endDate < startDate)
    throw new RequestError(EXCEPTION_INVALID_PARAMS, 'An event starts, and ends later.');
  return { ...parseFields(sent, validators), startDate, endDate };
}

/**
 * Notifies attendees of a changed event. If it was rescheduled, tickets become refundable until it starts, and check-ins
 * are reset.
 */
function updateTicketsOfEvent(call: Call, event: Event, before: Event) {
  const change = describeEventChange(event, before, Date.now());
  if (change.isMoved)
    for (const ticket of listEventTickets(call.data, event))
      Object.assign(ticket, { refundThreshold: REFUND_THRESHOLD_ZERO_MINUTES, checkInDate: undefined });
  notifyOfChange(call, event, change);
}

/**
 * Cancels the tickets of a deleted event, with a refund unless it has already started. Tickets of past events are kept.
 * If the event was cancelled before, all tickets are refunded.
 */
function cancelEventTickets(call: Call, event: Event) {
  if (!event.cancelDate && !isUpcoming(event.endDate)) return;
  const tickets = listEventTickets(call.data, event);
  const isTooLate = !event.cancelDate && !isUpcoming(event.startDate);
  for (const ticket of tickets) cancelAndRefund(call, ticket, 'Event', { isTooLate });
  if (!event.cancelDate) notifyParticipants(call, tickets, CANCELED);
}

/** Upcoming events, soonest first, followed by past events, latest first. */
function sortUpcomingFirst(events: Event[]): Event[] {
  const isOver = ({ endDate }: Event) => !isUpcoming(endDate);
  const getStart = ({ startDate }: Event) => startDate;
  return [
    ...sortByDate(
      events.filter((event) => !isOver(event)),
      getStart,
      'startDate:asc',
    ),
    ...sortByDate(events.filter(isOver), getStart),
  ];
}
