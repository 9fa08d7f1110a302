import { EXCEPTION_PAYMENT_METHOD_NOT_VALID } from '@/data/api/exceptions';
import type { DeskBooking } from '@/data/records/deskBooking';
import type { RoomBooking } from '@/data/records/roomBooking';
import {
  getUserHasBookingDeletePermission,
  getUserHasBookingPaymentPermission,
  getUserHasBookingPrivateInfoPermission,
} from '@/features/bookings/rules/permissions';
import { getMemberships, type RequestContext } from './access';
import type { Data } from './data/data';
import { findPayersOfUser } from './money/payers';
import { canUserPayByInvoice } from './money/quotes';
import { isNameVisible, serializeUser, serializeUserAtLocation } from './people';
import { RequestError } from './requestError';
import { formatDateAtLocation, formatDayAtLocation, notifyUser } from './userNotifications';

/** Returns the arguments for the app's own permission checks, which the server uses as well. */
const getPermissionArguments = (context: RequestContext, booking: RoomBooking | DeskBooking) => ({
  booking: { ...booking, userOwner: booking.userRefOwner ? { id: booking.userRefOwner } : undefined },
  memberships: getMemberships(context),
  userRef: context.viewer?.userRef,
});

export const canReadBookingDetails = (context: RequestContext, booking: RoomBooking | DeskBooking) =>
  getUserHasBookingPrivateInfoPermission(getPermissionArguments(context, booking));

export const canReadPayment = (context: RequestContext, booking: RoomBooking | DeskBooking) =>
  getUserHasBookingPaymentPermission(getPermissionArguments(context, booking));

export const canCancelBooking = (context: RequestContext, booking: RoomBooking | DeskBooking) =>
  getUserHasBookingDeletePermission(getPermissionArguments(context, booking));

/**
 * Rejects a change to a booking if the booker can't use the original payer any more, such as a company that they have
 * left.
 */
export function assertBookerCanUsePayer(
  data: Data,
  booking: Data['roomBookings'][number] | Data['deskBookings'][number],
  goods: 'RoomBooking' | 'DeskBooking',
) {
  const {
    billItem,
    organizationRef,
    paymentType = '',
    transaction: { credits, dayPasses } = {},
    userRefOwner,
  } = booking;
  if (!credits && !dayPasses && !billItem) return;
  const payers = findPayersOfUser(data, organizationRef, userRefOwner, credits?.membership?.id);
  const companyRef = (billItem ?? credits ?? dayPasses)?.company?.id;
  const isOpen =
    payers &&
    (!companyRef || payers.company?.id === companyRef) &&
    (!billItem || canUserPayByInvoice(payers, goods, paymentType));
  if (!isOpen) throw new RequestError(EXCEPTION_PAYMENT_METHOD_NOT_VALID, 'They buy nothing at that expense any more.');
}

/**
 * Removes the fields that the viewer may not read. The owner's privacy settings decide who sees their name. Only the
 * owner and administrators see the memo.
 */
export function serializeBooking<Booking extends RoomBooking | DeskBooking>(context: RequestContext, booking: Booking) {
  const { memo, userRefOwner, userCreator, userDeletedBy, paymentType, transaction, billItem, ...open } = booking;
  const { organizationRef } = booking;
  const owner = serializeUserAtLocation(context, organizationRef, userRefOwner);
  const isPrivy = canReadBookingDetails(context, booking);
  return {
    ...open,
    ...(isPrivy && { memo }),
    ...(canReadPayment(context, booking) && {
      paymentType,
      transaction,
      billItem,
      userCreator: serializeUser(context, userCreator?.id),
      userDeletedBy: serializeUser(context, userDeletedBy?.id),
      membershipRefDeletedBy: serializeUserAtLocation(context, organizationRef, userDeletedBy?.id)?.membershipRef,
    }),
    ...(owner &&
      (isPrivy || isNameVisible(context, owner.user)) && {
        userRefOwner,
        userOwner: owner.user,
        membershipRefOwner: owner.membershipRef,
      }),
  };
}

/**
 * Notifies the owner of a booking if another user has cancelled or moved it. Call this after moving the booking,
 * because the text contains the new date.
 */
export function notifyBooker(
  context: RequestContext,
  booking: Data['roomBookings'][number] | Data['deskBookings'][number],
  change: 'canceled' | 'moved',
) {
  const { id, organizationRef: organizationId, userRefOwner } = booking;
  const { data } = context;
  const isRoom = 'roomRef' in booking;
  const [records, ref, area, payload] = isRoom
    ? [data.rooms, booking.roomRef, 'rooms', { type: 'ROOM_BOOKING_PUSH', roomBookingId: id } as const]
    : [data.desks, booking.deskRef, 'desks', { type: 'DESK_BOOKING_PUSH', deskBookingId: id } as const];
  const date = isRoom
    ? formatDateAtLocation(data, organizationId, booking.dateStart)
    : formatDayAtLocation(data, organizationId, booking.startDate);
  notifyUser(context, userRefOwner, {
    title: records.find((record) => record.id === ref)?.title ?? '',
    text: change === 'moved' ? `Your booking was moved to ${date}.` : `Your booking on ${date} was canceled.`,
    payload: { ...payload, organizationId },
    page: `${organizationId}/${area}/booking/${id}`,
  });
}
