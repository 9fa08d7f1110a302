import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { FETCH_DESK_BOOKING_GET_SUCCESS } from '@/data/store/actions/deskBookings';
import { deskBookingGone } from './deskBookingGone';

export const fetchDeskBookingGet = storeCall({
  request: ({ deskBookingId }: { deskBookingId: string }) => get(path`/desk_bookings/v1.1/${deskBookingId}`),
  success: FETCH_DESK_BOOKING_GET_SUCCESS,
  refused: deskBookingGone,
});
