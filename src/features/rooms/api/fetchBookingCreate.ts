import { createApiThunk } from '@/data/api/createApiThunk';
import { postIdempotent } from '@/data/api/requests';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import type { RoomBookingRequest } from '@/data/records/roomBooking';
import type { UnconfirmedRequest } from '@/data/records/unconfirmedRequest';
import { FETCH_ROOM_BOOKING_CREATE_SUCCESS } from '@/data/store/actions/roomBookings';
import type { BookingPaymentRequest } from '@/features/bookings/rules/bookingCost';

interface CreateBookingArgs extends BookingPaymentRequest {
  booking: RoomBookingRequest;
  /** Membership that pays for the booking. */
  membershipId?: PaymentMethodOption['membershipRefOwner'];
  unconfirmedRequest: UnconfirmedRequest;
}

/** Books a room. To pay at a gateway, the payer continues with the `paymentRequest` in the response. */
export const fetchBookingCreate = createApiThunk({
  request: ({ booking, unconfirmedRequest, ...payment }: CreateBookingArgs) =>
    postIdempotent('/room_bookings/v1.0', { ...payment, roomBooking: booking }, unconfirmedRequest),
  success: FETCH_ROOM_BOOKING_CREATE_SUCCESS,
});
