import { createApiThunk } from '@/data/api/createApiThunk';
import { postIdempotent } from '@/data/api/requests';
import type { DeskBooking } from '@/data/records/deskBooking';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import type { UnconfirmedRequest } from '@/data/records/unconfirmedRequest';
import { FETCH_DESK_BOOKING_CREATE_SUCCESS } from '@/data/store/actions/deskBookings';
import type { BookingPaymentRequest } from '@/features/bookings/rules/bookingCost';

interface NewDeskBooking extends BookingPaymentRequest {
  deskBooking: Pick<DeskBooking, 'deskRef' | 'memo' | 'paymentType' | 'seats' | 'startDate' | 'userRefOwner'> & {
    userRefCreator?: string;
  };
  /** Membership that pays for the booking. */
  membershipId?: PaymentMethodOption['membershipRefOwner'];
  unconfirmedRequest: UnconfirmedRequest;
}

/** Books seats for a day. To pay at a gateway, the payer continues with the `paymentRequest` in the response. */
export const fetchDeskBookingCreate = createApiThunk({
  request: ({ unconfirmedRequest, ...booking }: NewDeskBooking) =>
    postIdempotent('/desk_bookings/v1.1', booking, unconfirmedRequest),
  success: FETCH_DESK_BOOKING_CREATE_SUCCESS,
});
