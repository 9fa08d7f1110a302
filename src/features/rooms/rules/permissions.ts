import { getResourceIsAssignedToMe, isMembershipRoleTypeAdmin } from '@/data/helpers/access';
import { paymentTypeIsExternal } from '@/data/helpers/paymentTypes';
import type { Membership } from '@/data/records/membership';
import type { Room } from '@/data/records/room';
import type { RoomBooking } from '@/data/records/roomBooking';

interface Viewed {
  /** The viewer's, at the location of the booking. */
  membership: Partial<Membership> | undefined;
  roomBooking: RoomBooking | undefined;
  /** The viewer, when signed in. */
  userRef: string | undefined;
}

export const userIsCurrentBookingOwner = ({ userOwner }: Pick<RoomBooking, 'userOwner'>, userRef: string | undefined) =>
  Boolean(userRef) && userOwner?.id === userRef;

/** Whether the viewer booked, or is invited. */
export const userIsAtBooking = (
  roomBooking: Pick<RoomBooking, 'attendees' | 'userOwner'>,
  userRef: string | undefined,
) =>
  userIsCurrentBookingOwner(roomBooking, userRef) ||
  Boolean(userRef && roomBooking.attendees?.some(({ user }) => user?.id === userRef));

/** Whether the viewer may change a booking. Those from the room's Google calendar are managed only there. */
export function getUserHasRoomBookingEditPermission({ membership, roomBooking, userRef }: Viewed): boolean {
  if (!roomBooking || roomBooking.isGCalImported) return false;
  return isMembershipRoleTypeAdmin(membership?.roleType) || userIsCurrentBookingOwner(roomBooking, userRef);
}

/** Whether the viewer may cancel a booking. One that was paid outside of the app is for administrators to cancel. */
export const getUserHasRoomBookingDeletePermission = (viewed: Viewed) =>
  getUserHasRoomBookingEditPermission(viewed) &&
  (isMembershipRoleTypeAdmin(viewed.membership?.roleType) || !paymentTypeIsExternal(viewed.roomBooking?.paymentType));

/** Whether the viewer may read the memo and the payment of a booking. */
export const getUserHasRoomBookingPrivateInfoPermission = ({
  membership,
  roomBooking,
  userRef,
}: Viewed & { roomBooking: RoomBooking }) =>
  userIsCurrentBookingOwner(roomBooking, userRef) || isMembershipRoleTypeAdmin(membership?.roleType);

/** Whether a room is given to other companies. That keeps administrators from booking it, too. */
export const getRoomIsAssignedNotToMe = ({ membership, room }: Pick<Viewed, 'membership'> & { room: Room }) =>
  Boolean(room.companies?.length) && !getResourceIsAssignedToMe({ membership, resource: room });
