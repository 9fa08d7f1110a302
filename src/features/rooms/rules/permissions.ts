import { getResourceIsAssignedToMe } from '@/data/access/access';
import type { Membership } from '@/data/records/membership';
import type { Room } from '@/data/records/room';
import type { RoomBooking } from '@/data/records/roomBooking';
import {
  getUserHasBookingDeletePermission,
  getUserHasBookingPrivateInfoPermission,
  userIsCurrentBookingOwner,
  type ViewerWithMemberships,
} from '@/features/bookings/rules/permissions';

interface RoomBookingAndViewer extends ViewerWithMemberships {
  roomBooking: RoomBooking | undefined;
}

/** Whether the viewer is the booker or an attendee. */
export const isBookerOrAttendee = (
  roomBooking: Pick<RoomBooking, 'attendees' | 'userOwner'>,
  userRef: string | undefined,
) =>
  userIsCurrentBookingOwner(roomBooking, userRef) ||
  Boolean(userRef && roomBooking.attendees?.some(({ user }) => user?.id === userRef));

/** Whether the viewer can edit a booking. Bookings from Google Calendar can only be edited there. */
export const getUserHasRoomBookingEditPermission = ({
  roomBooking: booking,
  ...viewer
}: RoomBookingAndViewer): boolean =>
  booking !== undefined && !booking.isGCalImported && getUserHasBookingPrivateInfoPermission({ ...viewer, booking });

export const getUserHasRoomBookingDeletePermission = ({
  roomBooking: booking,
  ...viewer
}: RoomBookingAndViewer): boolean =>
  booking !== undefined && !booking.isGCalImported && getUserHasBookingDeletePermission({ ...viewer, booking });

/** Whether a room is assigned to other companies only. Then even admins can't book it. */
export const getRoomIsAssignedNotToMe = ({
  membership,
  room,
}: {
  /** The viewer's membership at the room's location. */
  membership: Partial<Membership> | undefined;
  room: Room;
}) => Boolean(room.companies?.length) && !getResourceIsAssignedToMe({ membership, resource: room });
