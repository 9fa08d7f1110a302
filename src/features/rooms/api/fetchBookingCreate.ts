import { postOnce } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { Intention } from '@/data/records/intention';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import type { RoomBookingToSend } from '@/data/records/roomBooking';
import { FETCH_ROOM_BOOKING_CREATE_SUCCESS } from '@/data/store/actions/roomBookings';
import type { BookingPayment } from '@/features/bookings/rules/typedPrices';

interface NewBooking extends BookingPayment {
  booking: RoomBookingToSend;
  /** The membership that pays. */
  membershipId?: PaymentMethodOption['membershipRefOwner'];
  intention: Intention;
}

/** Books a room. For a payment at a gateway the answer names the `paymentRequest` that the payer goes on with. */
export const fetchBookingCreate = storeCall({
  request: ({ booking, intention, ...payment }: NewBooking) =>
    postOnce('/room_bookings/v1.0', { ...payment, roomBooking: booking }, intention),
  success: FETCH_ROOM_BOOKING_CREATE_SUCCESS,
});
