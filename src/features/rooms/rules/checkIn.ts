import type { Room } from '@/data/records/room';
import type { RoomBooking } from '@/data/records/roomBooking';

type Booking = Pick<RoomBooking, 'deleteDate' | 'isCheckedIn' | 'isCheckInRequired'>;

/** Whether the display at the door lets people check in to a booking, which may come with no more than the room's name. */
export const isCheckInOffered = (room: Partial<Room> | undefined, booking: Booking) =>
  Boolean(room?.bookingAutoReleaseEnabled !== false && booking.isCheckInRequired);

/** Whether the room goes to others unless somebody checks in to a booking. */
export const isCheckInAwaited = (room: Partial<Room> | undefined, booking: Booking) =>
  isCheckInOffered(room, booking) && !booking.isCheckedIn && !booking.deleteDate;
