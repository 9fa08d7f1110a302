import { postOnce } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { DeskBooking } from '@/data/records/deskBooking';
import type { Intention } from '@/data/records/intention';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import { FETCH_DESK_BOOKING_CREATE_SUCCESS } from '@/data/store/actions/deskBookings';
import type { BookingPayment } from '@/features/bookings/rules/typedPrices';

interface NewDeskBooking extends BookingPayment {
  deskBooking: Pick<DeskBooking, 'deskRef' | 'memo' | 'paymentType' | 'seats' | 'startDate' | 'userRefOwner'> & {
    userRefCreator?: string;
  };
  /** The membership that pays. */
  membershipId?: PaymentMethodOption['membershipRefOwner'];
  intention: Intention;
}

/** Books seats for a day. For a payment at a gateway the answer names the `paymentRequest` that the payer goes on with. */
export const fetchDeskBookingCreate = storeCall({
  request: ({ intention, ...booking }: NewDeskBooking) => postOnce('/desk_bookings/v1.1', booking, intention),
  success: FETCH_DESK_BOOKING_CREATE_SUCCESS,
});
