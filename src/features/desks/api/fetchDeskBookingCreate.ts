import { post } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { DeskBooking } from '@/data/records/deskBooking';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import { FETCH_DESK_BOOKING_CREATE_SUCCESS } from '@/data/store/actions/deskBookings';

interface NewDeskBooking {
  deskBooking: Pick<DeskBooking, 'deskRef' | 'memo' | 'paymentType' | 'seats' | 'startDate' | 'userRefOwner'> & {
    userRefCreator?: string;
  };
  /** The membership that pays. */
  membershipId?: PaymentMethodOption['membershipRefOwner'];
  /** A saved card. */
  paymentMethodId?: PaymentMethodOption['id'];
  /** What an administrator wants to be charged. */
  priceCredits?: number;
  priceMoney?: number;
}

/** Books seats for a day. For a payment at a gateway the answer names the `paymentRequest` that the payer goes on with. */
export const fetchDeskBookingCreate = storeCall({
  request: (booking: NewDeskBooking) => post('/desk_bookings/v1.1', booking),
  success: FETCH_DESK_BOOKING_CREATE_SUCCESS,
});
