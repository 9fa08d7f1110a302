import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { FETCH_ROOM_BOOKING_DELETE_SUCCESS } from '@/data/store/actions/roomBookings';
import { bookingGone } from './bookingGone';

/** Cancels a booking. The answer tells what was given back. */
export const fetchBookingDelete = storeCall({
  request: ({ bookingId }: { bookingId: string }) => del(path`/room_bookings/v1.0/${bookingId}`),
  success: FETCH_ROOM_BOOKING_DELETE_SUCCESS,
  meta: ({ bookingId }) => ({ bookingId }),
  refused: bookingGone,
});
