import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { FETCH_DESK_BOOKING_DELETE_SUCCESS } from '@/data/store/actions/deskBookings';
import { deskBookingGone } from './deskBookingGone';

/** Cancels a booking. The answer tells what was given back. */
export const fetchDeskBookingDelete = storeCall({
  request: ({ deskBookingId }: { deskBookingId: string }) => del(path`/desk_bookings/v1.1/${deskBookingId}`),
  success: FETCH_DESK_BOOKING_DELETE_SUCCESS,
  meta: ({ deskBookingId }) => ({ deskBookingId }),
  refused: deskBookingGone,
});
