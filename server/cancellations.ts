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
import { cancelUnpaidChargesOfSale } from './money/billedSales';
import { cancelAndRefund } from './money/refunds';
import { notifyAdministrators } from './notifications';
import { isNotDeleted } from './records';

/*
 * These functions cancel a booking or ticket, notify the administrators and other people involved, and return the
 * refund.
 */

/** Administrators aren't notified of bookings and tickets before they are paid. */
const isConfirmed = ({ transaction }: Pick<EventUser, 'transaction'>) => !transaction?.money?.payment;

export function cancelRoomBooking(context: RequestContext, booking: Data['roomBookings'][number]) {
  const { dateStart, id, organizationRef, refundThreshold } = booking;
  const room = findRoomOfBooking(context, booking);
  if (isConfirmed(booking))
    notifyAdministrators(context, organizationRef, NOTIFICATION_TYPE_ROOM_BOOKING_DELETED, {
      room,
      roomBooking: { id },
    });
  notifyBooker(context, booking, 'canceled');
  const isTooLate = isRefundThresholdPassed(refundThreshold, dateStart, Date.now());
  return cancelAndRefund(context, booking, 'RoomBooking', { isTooLate });
}

export function cancelDeskBooking(context: RequestContext, booking: Data['deskBookings'][number]) {
  const { id, organizationRef, startDate } = booking;
  const desk = findDeskOfBooking(context, booking);
  if (isConfirmed(booking))
    notifyAdministrators(context, organizationRef, NOTIFICATION_TYPE_DESK_BOOKING_DELETED, {
      desk,
      deskBooking: { id },
    });
  notifyBooker(context, booking, 'canceled');
  const isTooLate = isRefundThresholdPassed(REFUND_THRESHOLD_ZERO_MINUTES, startDate, Date.now());
  return cancelAndRefund(context, booking, 'DeskBooking', { isTooLate });
}

export function cancelEventTicket(context: RequestContext, ticket: EventUser) {
  const { id, organizationRef } = ticket;
  const event = findEventOfTicket(context, ticket);
  if (isConfirmed(ticket))
    notifyAdministrators(context, organizationRef, NOTIFICATION_TYPE_EVENT_TICKET_DELETED, {
      event,
      eventTicket: { id },
    });
  notifyOfCancellation(context, ticket);
  return cancelAndRefund(context, ticket, 'Event', {
    isTooLate: isEventRefundThresholdPassed({ ...ticket, event }, Date.now()),
  });
}

/**
 * Cancels a booking because its room or desk was deleted. Payments aren't refunded, as the app warns before, and unpaid
 * charges are dropped.
 */
export function cancelBookingOfDeletedResource(
  context: RequestContext,
  booking: Data['roomBookings'][number] | Data['deskBookings'][number],
) {
  cancelUnpaidChargesOfSale(context.data, booking.id);
  cancelAndRefund(context, booking, 'roomRef' in booking ? 'RoomBooking' : 'DeskBooking', { isTooLate: true });
  notifyBooker(context, booking, 'canceled');
}

/** Cancels the user's bookings for which `shouldCancel` returns true. */
export function cancelBookingsOfUser(
  context: RequestContext,
  userRef: string,
  shouldCancel: (resource: Resource, time: { start: string; end: string }) => boolean,
) {
  const { deskBookings, roomBookings } = context.data;
  const isTheirs = (booking: (typeof deskBookings)[number] | (typeof roomBookings)[number]) =>
    booking.userRefOwner === userRef && isNotDeleted(booking);
  for (const booking of roomBookings.filter(isTheirs)) {
    const { dateEnd: end, dateStart: start, isGCalImported } = booking;
    if (!isGCalImported && shouldCancel(findRoomOfBooking(context, booking), { start, end }))
      cancelRoomBooking(context, booking);
  }
  for (const booking of deskBookings.filter(isTheirs)) {
    const { endDate: end, startDate: start } = booking;
    if (shouldCancel(findDeskOfBooking(context, booking), { start, end })) cancelDeskBooking(context, booking);
  }
}
