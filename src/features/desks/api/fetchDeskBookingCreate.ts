import { postOnce } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { DeskBooking } from '@/data/records/deskBooking';
import type { Intention } from '@/data/records/intention';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import { FETCH_DESK_BOOKING_CREATE_SUCCESS } from '@/data/store/actions/deskBookings';
import type { SeenPrice } from '@/features/payments/rules/orderPayment';

interface NewDeskBooking {
  deskBooking: Pick<DeskBooking, 'deskRef' | 'memo' | 'paymentType' | 'seats' | 'startDate' | 'userRefOwner'> & {
    userRefCreator?: string;
  };
  /** The membership that pays. */
  membershipId?: PaymentMethodOption['membershipRefOwner'];
  /** A saved card. */
  paymentMethodId?: PaymentMethodOption['id'];
  /** What the buyer saw, or an administrator wants to be charged. */
  priceCredits?: number;
  priceMoney?: number;
  /** The same as the payer is charged it, with tax. */
  price: SeenPrice;
  seen: object;
  intention: Intention;
}

/** Books seats for a day. For a payment at a gateway the answer names the `paymentRequest` that the payer goes on with. */
export const fetchDeskBookingCreate = storeCall({
  request: ({ intention, ...booking }: NewDeskBooking) => postOnce('/desk_bookings/v1.1', booking, intention),
  success: FETCH_DESK_BOOKING_CREATE_SUCCESS,
});
