import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import type { DeskBooking } from '@/data/records/deskBooking';
import { FETCH_DESK_BOOKING_UPDATE_SUCCESS } from '@/data/store/actions/deskBookings';

interface ChangedDeskBooking {
  /** The whole record, not only the changed fields. */
  deskBooking: DeskBooking;
  deskBookingId: string;
  /** Prices entered by an admin. */
  priceCredits?: number;
  priceMoney?: number;
}

export const fetchDeskBookingUpdate = createApiThunk({
  request: ({ deskBookingId, ...booking }: ChangedDeskBooking) =>
    put(path`/desk_bookings/v1.1/${deskBookingId}`, booking),
  success: FETCH_DESK_BOOKING_UPDATE_SUCCESS,
});
