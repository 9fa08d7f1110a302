import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { FETCH_DESK_BOOKING_DELETE_SUCCESS } from '@/data/store/actions/deskBookings';
import { deskBookingNotFoundHandler } from './deskBookingNotFoundHandler';

/** Cancels a booking. The response contains the refund. */
export const fetchDeskBookingDelete = createApiThunk({
  request: ({ deskBookingId }: { deskBookingId: string }) => del(path`/desk_bookings/v1.1/${deskBookingId}`),
  success: FETCH_DESK_BOOKING_DELETE_SUCCESS,
  meta: ({ deskBookingId }) => ({ deskBookingId }),
  onErrorResponse: deskBookingNotFoundHandler,
});
