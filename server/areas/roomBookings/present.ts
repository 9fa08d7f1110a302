import { transactionMoneyStatusIsPending } from '@/data/money/moneyTransactions';
import { BOOKING_PURCHASE_IN_PROCESS, type RoomBooking } from '@/data/records/roomBooking';
import { VISIBILITY_TYPE_MEMBERS } from '@/data/records/visibility';
import type { RequestContext } from '../../access';
import { canReadBookingDetails, presentBooking } from '../../bookings';
import { canReadField, isNameVisible, presentParticipant } from '../../people';
import { presentOrganizationReference } from '../organizations/present';
import { presentRoom } from '../rooms/present';

/** Somebody who books a room for a meeting invites the others. */
export const isInvited = ({ viewer }: RequestContext, { attendees = [] }: RoomBooking) =>
  viewer !== undefined && attendees.some(({ user }) => user?.id === viewer.userRef);

export function presentRoomBooking(asking: RequestContext, booking: RoomBooking): RoomBooking {
  const room = asking.data.rooms.find(({ id }) => id === booking.roomRef);
  const owner = asking.data.accounts.find(({ userRef }) => userRef === booking.userRefOwner)?.user;
  const isPrivy = canReadBookingDetails(asking, booking);
  const isTitled =
    isPrivy ||
    isInvited(asking, booking) ||
    (owner && canReadField(asking, owner, owner.bookingTitleVisibilityType ?? VISIBILITY_TYPE_MEMBERS));
  return {
    ...presentBooking(asking, booking),
    title: isTitled ? booking.title : '',
    purchaseStatus: transactionMoneyStatusIsPending(booking.transaction) ? BOOKING_PURCHASE_IN_PROCESS : undefined,
    attendees: booking.attendees?.flatMap((attendee) => {
      const person = presentParticipant(asking, booking.organizationRef, attendee.user?.id);
      return person && (isPrivy || isNameVisible(asking, person.user)) ? { ...attendee, ...person } : [];
    }),
    room: room && {
      ...presentRoom(asking, room),
      organization: presentOrganizationReference(asking, room.organizationRef),
    },
  };
}

/** On invoices and in histories a room booking names its times as a desk booking does. */
export const presentPaidRoomBooking = (asking: RequestContext, booking: RoomBooking) => ({
  ...presentRoomBooking(asking, booking),
  startDate: booking.dateStart,
  endDate: booking.dateEnd,
});
