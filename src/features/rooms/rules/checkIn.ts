import type { Room } from '@/data/records/room';
import type { RoomBooking } from '@/data/records/roomBooking';

type Booking = Pick<RoomBooking, 'deleteDate' | 'isCheckedIn' | 'isCheckInRequired'>;

/** Whether the room display offers check-in for a booking. The room of a booking may only contain its title. */
export const isCheckInOffered = (room: Partial<Room> | undefined, booking: Booking) =>
  Boolean(room?.bookingAutoReleaseEnabled !== false && booking.isCheckInRequired);

/** Whether a booking will be cancelled without a check-in. */
export const isCheckInAwaited = (room: Partial<Room> | undefined, booking: Booking) =>
  isCheckInOffered(room, booking) && !booking.isCheckedIn && !booking.deleteDate;
