import { post } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import type { RoomBookingToSend } from '@/data/records/roomBooking';
import { FETCH_ROOM_BOOKING_CREATE_SUCCESS } from '@/data/store/actions/roomBookings';

interface NewBooking {
  booking: RoomBookingToSend;
  /** The membership that pays. */
  membershipId?: PaymentMethodOption['membershipRefOwner'];
  /** A saved card. */
  paymentMethodId?: PaymentMethodOption['id'];
  /** What an administrator wants to be charged. */
  priceCredits?: number;
  priceMoney?: number;
}

/** Books a room. For a payment at a gateway the answer names the `paymentRequest` that the payer goes on with. */
export const fetchBookingCreate = storeCall({
  request: ({ booking, membershipId, paymentMethodId, priceCredits, priceMoney }: NewBooking) =>
    post('/room_bookings/v1.0', { membershipId, paymentMethodId, priceCredits, priceMoney, roomBooking: booking }),
  success: FETCH_ROOM_BOOKING_CREATE_SUCCESS,
});
