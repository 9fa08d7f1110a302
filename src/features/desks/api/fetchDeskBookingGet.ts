import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import { FETCH_DESK_BOOKING_GET_SUCCESS } from '@/data/store/actions/deskBookings';
import { deskBookingNotFoundHandler } from './deskBookingNotFoundHandler';

export const fetchDeskBookingGet = createApiThunk({
  request: ({ deskBookingId }: { deskBookingId: string }) => get(path`/desk_bookings/v1.1/${deskBookingId}`),
  success: FETCH_DESK_BOOKING_GET_SUCCESS,
  onErrorResponse: deskBookingNotFoundHandler,
});
