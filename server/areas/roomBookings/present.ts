import { transactionMoneyStatusIsPending } from '@/data/money/moneyTransactions';
import { BOOKING_PURCHASE_IN_PROCESS, type RoomBooking } from '@/data/records/roomBooking';
import { VISIBILITY_TYPE_MEMBERS } from '@/data/records/visibility';
import type { RequestContext } from '../../access';
import { canReadBookingDetails, presentBooking } from '../../bookings';
import { canReadField, isNameVisible, presentParticipant } from '../../people';
import { presentOrganizationReference } from '../organizations/present';
import { presentRoom } from '../rooms/present';

/** Whether the viewer is an attendee of the booking. */
export const isInvited = ({ viewer }: RequestContext, { attendees = [] }: RoomBooking) =>
  viewer !== undefined && attendees.some(({ user }) => user?.id === viewer.userRef);

export function presentRoomBooking(context: RequestContext, booking: RoomBooking): RoomBooking {
  const room = context.data.rooms.find(({ id }) => id === booking.roomRef);
  const owner = context.data.accounts.find(({ userRef }) => userRef === booking.userRefOwner)?.user;
  const canReadDetails = canReadBookingDetails(context, booking);
  const isTitled =
    canReadDetails ||
    isInvited(context, booking) ||
    (owner && canReadField(context, owner, owner.bookingTitleVisibilityType ?? VISIBILITY_TYPE_MEMBERS));
  return {
    ...presentBooking(context, booking),
    title: isTitled ? booking.title : '',
    purchaseStatus: transactionMoneyStatusIsPending(booking.transaction) ? BOOKING_PURCHASE_IN_PROCESS : undefined,
    attendees: booking.attendees?.flatMap((attendee) => {
      const person = presentParticipant(context, booking.organizationRef, attendee.user?.id);
      return person && (canReadDetails || isNameVisible(context, person.user)) ? { ...attendee, ...person } : [];
    }),
    room: room && {
      ...presentRoom(context, room),
      organization: presentOrganizationReference(context, room.organizationRef),
    },
  };
}

/** Adds `startDate` and `endDate`, because invoices and histories use the field names of desk bookings. */
export const presentPaidRoomBooking = (context: RequestContext, booking: RoomBooking) => ({
  ...presentRoomBooking(context, booking),
  startDate: booking.dateStart,
  endDate: booking.dateEnd,
});
