import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { RoomBookingToSend } from '@/data/records/roomBooking';
import { FETCH_ROOM_BOOKING_UPDATE_SUCCESS } from '@/data/store/actions/roomBookings';
import type { SeenPrice } from '@/features/payments/rules/orderPayment';

interface ChangedBooking {
  booking: RoomBookingToSend;
  bookingId: string;
  /** What an administrator wants to be charged. */
  priceCredits?: number;
  priceMoney?: number;
  /** What a member saw that the booking costs with its new length. */
  price?: SeenPrice;
}

export const fetchBookingUpdate = storeCall({
  request: ({ booking, bookingId, ...prices }: ChangedBooking) =>
    put(path`/room_bookings/v1.0/${bookingId}`, { ...prices, roomBooking: booking }),
  success: FETCH_ROOM_BOOKING_UPDATE_SUCCESS,
});
