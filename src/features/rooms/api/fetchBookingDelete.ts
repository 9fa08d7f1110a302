import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { FETCH_ROOM_BOOKING_DELETE_SUCCESS } from '@/data/store/actions/roomBookings';
import { roomBookingNotFoundHandler } from './roomBookingNotFoundHandler';

/** Cancels a booking. The response contains the refund. */
export const fetchBookingDelete = createApiThunk({
  request: ({ bookingId }: { bookingId: string }) => del(path`/room_bookings/v1.0/${bookingId}`),
  success: FETCH_ROOM_BOOKING_DELETE_SUCCESS,
  meta: ({ bookingId }) => ({ bookingId }),
  onErrorResponse: roomBookingNotFoundHandler,
});
