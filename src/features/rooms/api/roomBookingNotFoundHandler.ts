import { EXCEPTION_BOOKING_NOT_FOUND } from '@/data/api/exceptions';
import { ROOM_BOOKING_DELETE } from '@/data/store/actions/roomBookings';

/** Removes a booking from the store if the server responds that it doesn't exist. */
export const roomBookingNotFoundHandler = {
  [EXCEPTION_BOOKING_NOT_FOUND]: (of: { bookingId: string } | { roomBookingId: string }) =>
    ROOM_BOOKING_DELETE({ roomBookingId: 'bookingId' in of ? of.bookingId : of.roomBookingId }),
};
