import { EXCEPTION_BOOKING_NOT_FOUND } from '@/data/api/exceptions';
import { ROOM_BOOKING_DELETE } from '@/data/store/actions/roomBookings';

/** A booking that the server no longer knows leaves the store. */
export const removeMissingRoomBooking = {
  [EXCEPTION_BOOKING_NOT_FOUND]: (of: { bookingId: string } | { roomBookingId: string }) =>
    ROOM_BOOKING_DELETE({ roomBookingId: 'bookingId' in of ? of.bookingId : of.roomBookingId }),
};
