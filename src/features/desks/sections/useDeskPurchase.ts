import type { Desk } from '@/data/records/desk';
import type { DeskBooking } from '@/data/records/deskBooking';
import { useAppDispatch } from '@/data/store/hooks';
import { type BookingCost, createBookingPaymentRequest } from '@/features/bookings/rules/bookingCost';
import type { ShownGoods } from '@/features/payments/checkout/useGoodsForSale';
import { type Purchase, usePurchase } from '@/features/payments/checkout/usePurchase';
import type { Quote } from '@/features/payments/checkout/useQuote';
import { fetchDeskBookingCreate } from '../api/fetchDeskBookingCreate';
import { fetchDeskBookingDelete } from '../api/fetchDeskBookingDelete';
import { fetchDeskBookingGet } from '../api/fetchDeskBookingGet';
import { useDeskPurchaseDefinition } from './useDeskPurchaseDefinition';

interface DeskPurchaseOptions {
  booking: Pick<DeskBooking, 'memo' | 'seats' | 'startDate'> & {
    userRefCreator: string;
    userRefOwner: string;
  };
  cost: BookingCost;
  desk: Desk;
  goods: ShownGoods;
  quote: Quote;
}

export function useDeskPurchase({ booking, cost, desk, goods, quote }: DeskPurchaseOptions): Purchase<DeskBooking> {
  const dispatch = useAppDispatch();

  return usePurchase({
    definition: useDeskPurchaseDefinition(),
    goods,
    quote,
    order: { booking: { ...booking, deskRef: desk.id }, cost, organizationRef: desk.organizationRef },
    create: async (order, payment, unconfirmedRequest) => {
      const { payload } = await dispatch(
        fetchDeskBookingCreate({
          membershipId: payment.membershipRefOwner,
          ...createBookingPaymentRequest(payment, order.cost),
          deskBooking: { ...order.booking, paymentType: payment.paymentType },
          unconfirmedRequest,
        }),
      );
      return { item: payload.deskBooking, paymentRequest: payload.paymentRequest };
    },
    refetch: async ({ id }) => (await dispatch(fetchDeskBookingGet({ deskBookingId: id }))).payload.deskBooking,
    cancel: ({ id }) => dispatch(fetchDeskBookingDelete({ deskBookingId: id })),
  });
}
