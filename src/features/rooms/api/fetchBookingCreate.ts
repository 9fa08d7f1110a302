import { createApiThunk } from '@/data/api/createApiThunk';
import { postIdempotent } from '@/data/api/requests';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import type { RoomBookingRequest } from '@/data/records/roomBooking';
import type { UnconfirmedRequest } from '@/data/records/unconfirmedRequest';
import { FETCH_ROOM_BOOKING_CREATE_SUCCESS } from '@/data/store/actions/roomBookings';
import type { BookingPaymentRequest } from '@/features/bookings/rules/bookingCost';

interface NewBooking extends BookingPaymentRequest {
  booking: RoomBookingRequest;
  /** The membership that pays. */
  membershipId?: PaymentMethodOption['membershipRefOwner'];
  unconfirmedRequest: UnconfirmedRequest;
}

/** Books a room. For a payment at a gateway the answer names the `paymentRequest` that the payer goes on with. */
export const fetchBookingCreate = createApiThunk({
  request: ({ booking, unconfirmedRequest, ...payment }: NewBooking) =>
    postIdempotent('/room_bookings/v1.0', { ...payment, roomBooking: booking }, unconfirmedRequest),
  success: FETCH_ROOM_BOOKING_CREATE_SUCCESS,
});
