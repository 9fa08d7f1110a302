import type { Resource } from '@/data/helpers/resources';
import type { EventUser } from '@/data/records/eventUser';
import {
  NOTIFICATION_TYPE_DESK_BOOKING_DELETED,
  NOTIFICATION_TYPE_EVENT_TICKET_DELETED,
  NOTIFICATION_TYPE_ROOM_BOOKING_DELETED,
} from '@/data/records/notification';
import { REFUND_THRESHOLD_ZERO_MINUTES } from '@/data/records/refund';
import { isEventRefundThresholdPassed, isRefundThresholdPassed } from '@/features/bookings/rules/refunds';
import type { Asking } from './access';
import { findDeskOf } from './areas/desks/access';
import { findEventOf } from './areas/events/access';
import { tellOfCancellation } from './areas/events/news';
import { findRoomOf } from './areas/rooms/access';
import { tellBooker } from './bookings';
import type { Data } from './data/data';
import { waive } from './money/billedSales';
import { cancel } from './money/refunds';
import { notify } from './notifications';
import { isCurrent } from './records';

/*
 * Somebody cancels what they have booked, or leaves for good: the administrators hear of it, and what comes back is up to
 * the ordinary rules. Each of these tells what that is.
 */

/** Administrators aren't notified of bookings and tickets before they are paid. */
const isAnnounced = ({ transaction }: Pick<EventUser, 'transaction'>) => !transaction?.money?.payment;

export function cancelRoomBooking(asking: Asking, booking: Data['roomBookings'][number]) {
  const { dateStart, id, organizationRef, refundThreshold } = booking;
  const room = findRoomOf(asking, booking);
  if (isAnnounced(booking))
    notify(asking, organizationRef, NOTIFICATION_TYPE_ROOM_BOOKING_DELETED, { room, roomBooking: { id } });
  tellBooker(asking, booking, 'canceled');
  const isTooLate = isRefundThresholdPassed(refundThreshold, dateStart, Date.now());
  return cancel(asking, booking, 'RoomBooking', { isTooLate });
}

export function cancelDeskBooking(asking: Asking, booking: Data['deskBookings'][number]) {
  const { id, organizationRef, startDate } = booking;
  const desk = findDeskOf(asking, booking);
  if (isAnnounced(booking))
    notify(asking, organizationRef, NOTIFICATION_TYPE_DESK_BOOKING_DELETED, { desk, deskBooking: { id } });
  tellBooker(asking, booking, 'canceled');
  const isTooLate = isRefundThresholdPassed(REFUND_THRESHOLD_ZERO_MINUTES, startDate, Date.now());
  return cancel(asking, booking, 'DeskBooking', { isTooLate });
}

export function cancelTicket(asking: Asking, ticket: EventUser) {
  const { id, organizationRef } = ticket;
  const event = findEventOf(asking, ticket);
  if (isAnnounced(ticket))
    notify(asking, organizationRef, NOTIFICATION_TYPE_EVENT_TICKET_DELETED, { event, eventTicket: { id } });
  tellOfCancellation(asking, ticket);
  return cancel(asking, ticket, 'Event', { isTooLate: isEventRefundThresholdPassed({ ...ticket, event }, Date.now()) });
}

/**
 * Cancels what is booked in a room or at a desk that is deleted: without refunds, as the app says before. Nobody is charged
 * for it later.
 */
export function callOff(asking: Asking, booking: Data['roomBookings'][number] | Data['deskBookings'][number]) {
  waive(asking.data, booking.id);
  cancel(asking, booking, 'roomRef' in booking ? 'RoomBooking' : 'DeskBooking', { isTooLate: true });
  tellBooker(asking, booking, 'canceled');
}

/** Cancels what somebody has booked, where it concerns that room or desk at that time. */
export function cancelBookings(
  asking: Asking,
  userRef: string,
  isConcerned: (resource: Resource, time: { start: string; end: string }) => boolean,
) {
  const { deskBookings, roomBookings } = asking.data;
  const isTheirs = (booking: (typeof deskBookings)[number] | (typeof roomBookings)[number]) =>
    booking.userRefOwner === userRef && isCurrent(booking);
  for (const booking of roomBookings.filter(isTheirs)) {
    const { dateEnd: end, dateStart: start, isGCalImported } = booking;
    if (!isGCalImported && isConcerned(findRoomOf(asking, booking), { start, end })) cancelRoomBooking(asking, booking);
  }
  for (const booking of deskBookings.filter(isTheirs)) {
    const { endDate: end, startDate: start } = booking;
    if (isConcerned(findDeskOf(asking, booking), { start, end })) cancelDeskBooking(asking, booking);
  }
}
