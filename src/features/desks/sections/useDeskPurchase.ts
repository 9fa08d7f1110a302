import type { Desk } from '@/data/records/desk';
import type { DeskBooking } from '@/data/records/deskBooking';
import { useAppDispatch } from '@/data/store/hooks';
import { type BookingCost, getPaymentToSend } from '@/features/bookings/rules/typedPrices';
import type { SeenGoods } from '@/features/payments/checkout/useGoods';
import { type Purchase, usePurchase } from '@/features/payments/checkout/usePurchase';
import type { Quote } from '@/features/payments/checkout/useQuote';
import { fetchDeskBookingCreate } from '../api/fetchDeskBookingCreate';
import { fetchDeskBookingDelete } from '../api/fetchDeskBookingDelete';
import { fetchDeskBookingGet } from '../api/fetchDeskBookingGet';
import { useDeskOrders } from './useDeskOrders';

interface NewDeskBooking {
  booking: Pick<DeskBooking, 'memo' | 'seats' | 'startDate'> & {
    userRefCreator: string;
    userRefOwner: string;
  };
  cost: BookingCost;
  desk: Desk;
  goods: SeenGoods;
  quote: Quote;
}

/** Books seats at a desk and pays for them. */
export function useDeskPurchase({ booking, cost, desk, goods, quote }: NewDeskBooking): Purchase<DeskBooking> {
  const dispatch = useAppDispatch();

  return usePurchase({
    orders: useDeskOrders(),
    goods,
    quote,
    order: { booking: { ...booking, deskRef: desk.id }, cost, organizationRef: desk.organizationRef },
    create: async (order, payment, intention) => {
      const { payload } = await dispatch(
        fetchDeskBookingCreate({
          membershipId: payment.membershipRefOwner,
          ...getPaymentToSend(payment, order.cost),
          deskBooking: { ...order.booking, paymentType: payment.paymentType },
          intention,
        }),
      );
      return { item: payload.deskBooking, paymentRequest: payload.paymentRequest };
    },
    read: async ({ id }) => (await dispatch(fetchDeskBookingGet({ deskBookingId: id }))).payload.deskBooking,
    cancel: ({ id }) => dispatch(fetchDeskBookingDelete({ deskBookingId: id })),
  });
}
