import type { EventUser } from '@/data/records/eventUser';
import {
  NOTIFICATION_TYPE_DESK_BOOKING_DELETED,
  NOTIFICATION_TYPE_EVENT_TICKET_DELETED,
  NOTIFICATION_TYPE_ROOM_BOOKING_DELETED,
} from '@/data/records/notification';
import { REFUND_THRESHOLD_ZERO_MINUTES } from '@/data/records/refund';
import { isEventRefundThresholdPassed, isRefundThresholdPassed } from '@/features/bookings/rules/refunds';
import type { Call } from './api';
import { findDeskOf } from './areas/desks/access';
import { findEventOf } from './areas/events/access';
import { findRoomOf } from './areas/rooms/access';
import type { Data } from './data/data';
import { cancel } from './money/refunds';
import { notify } from './notifications';

/*
 * Somebody cancels what they have booked, or leaves for good: the administrators hear of it, and what comes back is up to
 * the ordinary rules. Each of these tells what that is.
 */

export function cancelRoomBooking(call: Call, booking: Data['roomBookings'][number]) {
  const { dateStart, id, organizationRef, refundThreshold } = booking;
  const room = findRoomOf(call, booking);
  notify(call, organizationRef, NOTIFICATION_TYPE_ROOM_BOOKING_DELETED, { room, roomBooking: { id } });
  const isTooLate = isRefundThresholdPassed(refundThreshold, dateStart, Date.now());
  return cancel(call, booking, 'RoomBooking', { isTooLate });
}

export function cancelDeskBooking(call: Call, booking: Data['deskBookings'][number]) {
  const { id, organizationRef, startDate } = booking;
  const desk = findDeskOf(call, booking);
  notify(call, organizationRef, NOTIFICATION_TYPE_DESK_BOOKING_DELETED, { desk, deskBooking: { id } });
  const isTooLate = isRefundThresholdPassed(REFUND_THRESHOLD_ZERO_MINUTES, startDate, Date.now());
  return cancel(call, booking, 'DeskBooking', { isTooLate });
}

export function cancelTicket(call: Call, ticket: EventUser) {
  const { id, organizationRef } = ticket;
  const event = findEventOf(call, ticket);
  notify(call, organizationRef, NOTIFICATION_TYPE_EVENT_TICKET_DELETED, { event, eventTicket: { id } });
  return cancel(call, ticket, 'Event', { isTooLate: isEventRefundThresholdPassed({ ...ticket, event }, Date.now()) });
}
