import { transactionMoneyStatusIsPending } from '@/data/money/moneyTransactions';
import { BOOKING_PURCHASE_IN_PROCESS, type RoomBooking } from '@/data/records/roomBooking';
import { VISIBILITY_TYPE_MEMBERS } from '@/data/records/visibility';
import type { RequestContext } from '../../access';
import { canReadBookingDetails, serializeBooking } from '../../bookings';
import { canReadField, isNameVisible, serializeUserAtLocation } from '../../people';
import { serializeOrganizationReference } from '../organizations/serialize';
import { serializeRoom } from '../rooms/serialize';

/** Whether the viewer is an attendee of the booking. */
export const isAttendee = ({ viewer }: RequestContext, { attendees = [] }: RoomBooking) =>
  viewer !== undefined && attendees.some(({ user }) => user?.id === viewer.userRef);

export function serializeRoomBooking(context: RequestContext, booking: RoomBooking): RoomBooking {
  const room = context.data.rooms.find(({ id }) => id === booking.roomRef);
  const owner = context.data.accounts.find(({ userRef }) => userRef === booking.userRefOwner)?.user;
  const canReadDetails = canReadBookingDetails(context, booking);
  const isTitled =
    canReadDetails ||
    isAttendee(context, booking) ||
    (owner && canReadField(context, owner, owner.bookingTitleVisibilityType ?? VISIBILITY_TYPE_MEMBERS));
  return {
    ...serializeBooking(context, booking),
    title: isTitled ? booking.title : '',
    purchaseStatus: transactionMoneyStatusIsPending(booking.transaction) ? BOOKING_PURCHASE_IN_PROCESS : undefined,
    attendees: booking.attendees?.flatMap((attendee) => {
      const person = serializeUserAtLocation(context, booking.organizationRef, attendee.user?.id);
      return person && (canReadDetails || isNameVisible(context, person.user)) ? { ...attendee, ...person } : [];
    }),
    room: room && {
      ...serializeRoom(context, room),
      organization: serializeOrganizationReference(context, room.organizationRef),
    },
  };
}

/** Adds `startDate` and `endDate`, because invoices and histories use the field names of desk bookings. */
export const serializeSoldRoomBooking = (context: RequestContext, booking: RoomBooking) => ({
  ...serializeRoomBooking(context, booking),
  startDate: booking.dateStart,
  endDate: booking.dateEnd,
});
