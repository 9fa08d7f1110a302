import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { FETCH_ROOM_BOOKING_GET_SUCCESS } from '@/data/store/actions/roomBookings';
import { bookingGone } from './bookingGone';

export const fetchBookingGet = storeCall({
  request: ({ bookingId }: { bookingId: string }) => get(path`/room_bookings/v1.0/${bookingId}`),
  success: FETCH_ROOM_BOOKING_GET_SUCCESS,
  refused: bookingGone,
});
