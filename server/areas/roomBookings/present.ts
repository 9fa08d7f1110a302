import { transactionMoneyStatusIsPending } from '@/data/helpers/moneyTransactions';
import { BOOKING_PURCHASE_IN_PROCESS, type RoomBooking } from '@/data/records/roomBooking';
import { VISIBILITY_TYPE_MEMBERS } from '@/data/records/visibility';
import type { Asking } from '../../access';
import { isPrivyTo, presentBooking } from '../../bookings';
import { isNamed, mayRead, presentPerson } from '../../people';
import { pickOrganization } from '../organizations/present';
import { presentRoom } from '../rooms/present';

/** Somebody who books a room for a meeting invites the others. */
export const isInvited = ({ viewer }: Asking, { attendees = [] }: RoomBooking) =>
  viewer !== undefined && attendees.some(({ user }) => user?.id === viewer.userRef);

export function presentRoomBooking(asking: Asking, booking: RoomBooking): RoomBooking {
  const room = asking.data.rooms.find(({ id }) => id === booking.roomRef);
  const owner = asking.data.accounts.find(({ userRef }) => userRef === booking.userRefOwner)?.user;
  const isPrivy = isPrivyTo(asking, booking);
  const isTitled =
    isPrivy ||
    isInvited(asking, booking) ||
    (owner && mayRead(asking, owner, owner.bookingTitleVisibilityType ?? VISIBILITY_TYPE_MEMBERS));
  return {
    ...presentBooking(asking, booking),
    title: isTitled ? booking.title : '',
    purchaseStatus: transactionMoneyStatusIsPending(booking.transaction) ? BOOKING_PURCHASE_IN_PROCESS : undefined,
    attendees: booking.attendees?.flatMap((attendee) => {
      const person = presentPerson(asking, booking.organizationRef, attendee.user?.id);
      return person && (isPrivy || isNamed(asking, person.user)) ? { ...attendee, ...person } : [];
    }),
    room: room && { ...presentRoom(asking, room), organization: pickOrganization(asking, room.organizationRef) },
  };
}

/** On invoices and in histories a room booking names its times as a desk booking does. */
export const presentPaidRoomBooking = (asking: Asking, booking: RoomBooking) => ({
  ...presentRoomBooking(asking, booking),
  startDate: booking.dateStart,
  endDate: booking.dateEnd,
});
