import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import type { RoomBookingRequest } from '@/data/records/roomBooking';
import { FETCH_ROOM_BOOKING_UPDATE_SUCCESS } from '@/data/store/actions/roomBookings';
import type { ShownPrice } from '@/features/payments/rules/paymentDetails';

interface UpdateBookingArgs {
  booking: RoomBookingRequest;
  bookingId: string;
  /** Prices entered by an admin. */
  priceCredits?: number;
  priceMoney?: number;
  /** New price that was shown to the member. */
  price?: ShownPrice;
}

export const fetchBookingUpdate = createApiThunk({
  request: ({ booking, bookingId, ...prices }: UpdateBookingArgs) =>
    put(path`/room_bookings/v1.0/${bookingId}`, { ...prices, roomBooking: booking }),
  success: FETCH_ROOM_BOOKING_UPDATE_SUCCESS,
});
