import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import { FETCH_ROOM_BOOKING_GET_SUCCESS } from '@/data/store/actions/roomBookings';
import { roomBookingNotFoundHandler } from './roomBookingNotFoundHandler';

export const fetchBookingGet = createApiThunk({
  request: ({ bookingId }: { bookingId: string }) => get(path`/room_bookings/v1.0/${bookingId}`),
  success: FETCH_ROOM_BOOKING_GET_SUCCESS,
  onErrorResponse: roomBookingNotFoundHandler,
});
