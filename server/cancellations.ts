import type { EventUser } from '@/data/records/eventUser';
import {
  NOTIFICATION_TYPE_DESK_BOOKING_DELETED,
  NOTIFICATION_TYPE_EVENT_TICKET_DELETED,
  NOTIFICATION_TYPE_ROOM_BOOKING_DELETED,
} from '@/data/records/notification';
import { REFUND_THRESHOLD_ZERO_MINUTES } from '@/data/records/refund';
import type { Resource } from '@/data/records/resources';
import { isEventRefundThresholdPassed, isRefundThresholdPassed } from '@/features/bookings/rules/refunds';
import type { RequestContext } from './access';
import { findDeskOfBooking } from './areas/desks/access';
import { findEventOfTicket } from './areas/events/access';
import { notifyOfCancellation } from './areas/events/eventNotifications';
import { findRoomOfBooking } from './areas/rooms/access';
import { notifyBooker } from './bookings';
import type { Data } from './data/data';
import { cancelUnpaidCharge } from './money/billedSales';
import { cancelAndRefund } from './money/refunds';
import { notifyAdministrators } from './notifications';
import { isCurrent } from './records';

/*
 * These functions cancel a booking or ticket, notify the administrators and other people involved, and return the
 * refund.
 */

/** Administrators aren't notified of bookings and tickets before they are paid. */
const isAnnounced = ({ transaction }: Pick<EventUser, 'transaction'>) => !transaction?.money?.payment;

export function cancelRoomBooking(asking: RequestContext, booking: Data['roomBookings'][number]) {
  const { dateStart, id, organizationRef, refundThreshold } = booking;
  const room = findRoomOfBooking(asking, booking);
  if (isAnnounced(booking))
    notifyAdministrators(asking, organizationRef, NOTIFICATION_TYPE_ROOM_BOOKING_DELETED, {
      room,
      roomBooking: { id },
    });
  notifyBooker(asking, booking, 'canceled');
  const isTooLate = isRefundThresholdPassed(refundThreshold, dateStart, Date.now());
  return cancelAndRefund(asking, booking, 'RoomBooking', { isTooLate });
}

export function cancelDeskBooking(asking: RequestContext, booking: Data['deskBookings'][number]) {
  const { id, organizationRef, startDate } = booking;
  const desk = findDeskOfBooking(asking, booking);
  if (isAnnounced(booking))
    notifyAdministrators(asking, organizationRef, NOTIFICATION_TYPE_DESK_BOOKING_DELETED, {
      desk,
      deskBooking: { id },
    });
  notifyBooker(asking, booking, 'canceled');
  const isTooLate = isRefundThresholdPassed(REFUND_THRESHOLD_ZERO_MINUTES, startDate, Date.now());
  return cancelAndRefund(asking, booking, 'DeskBooking', { isTooLate });
}

export function cancelTicket(asking: RequestContext, ticket: EventUser) {
  const { id, organizationRef } = ticket;
  const event = findEventOfTicket(asking, ticket);
  if (isAnnounced(ticket))
    notifyAdministrators(asking, organizationRef, NOTIFICATION_TYPE_EVENT_TICKET_DELETED, {
      event,
      eventTicket: { id },
    });
  notifyOfCancellation(asking, ticket);
  return cancelAndRefund(asking, ticket, 'Event', {
    isTooLate: isEventRefundThresholdPassed({ ...ticket, event }, Date.now()),
  });
}

/**
 * Cancels a booking because its room or desk was deleted. Payments aren't refunded, as the app warns before, and unpaid
 * charges are dropped.
 */
export function cancelAndNotify(
  asking: RequestContext,
  booking: Data['roomBookings'][number] | Data['deskBookings'][number],
) {
  cancelUnpaidCharge(asking.data, booking.id);
  cancelAndRefund(asking, booking, 'roomRef' in booking ? 'RoomBooking' : 'DeskBooking', { isTooLate: true });
  notifyBooker(asking, booking, 'canceled');
}

/** Cancels the user's bookings for which `isConcerned` returns true. */
export function cancelBookings(
  asking: RequestContext,
  userRef: string,
  isConcerned: (resource: Resource, time: { start: string; end: string }) => boolean,
) {
  const { deskBookings, roomBookings } = asking.data;
  const isTheirs = (booking: (typeof deskBookings)[number] | (typeof roomBookings)[number]) =>
    booking.userRefOwner === userRef && isCurrent(booking);
  for (const booking of roomBookings.filter(isTheirs)) {
    const { dateEnd: end, dateStart: start, isGCalImported } = booking;
    if (!isGCalImported && isConcerned(findRoomOfBooking(asking, booking), { start, end }))
      cancelRoomBooking(asking, booking);
  }
  for (const booking of deskBookings.filter(isTheirs)) {
    const { endDate: end, startDate: start } = booking;
    if (isConcerned(findDeskOfBooking(asking, booking), { start, end })) cancelDeskBooking(asking, booking);
  }
}
