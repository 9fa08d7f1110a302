import { useIntl } from 'react-intl';
import { EXCEPTION_BOOKING_CONFLICT } from '@/data/api/exceptions';
import { isMadeFor } from '@/data/api/intentions';
import type { DateObject } from '@/data/helpers/dates';
import { paymentTypeIsBill, paymentTypeIsCredits, paymentTypeIsDayPasses } from '@/data/helpers/paymentTypes';
import { displaySeatsLabel } from '@/data/helpers/resources';
import type { Desk } from '@/data/records/desk';
import type { DeskBooking } from '@/data/records/deskBooking';
import { DESK_BOOKING_DELETE } from '@/data/store/actions/deskBookings';
import { useAppDispatch } from '@/data/store/hooks';
import { type BookingCost, getPaymentToSend } from '@/features/bookings/rules/typedPrices';
import type { SeenGoods } from '@/features/payments/checkout/useGoods';
import { type Purchase, usePurchase } from '@/features/payments/checkout/usePurchase';
import type { Quote } from '@/features/payments/checkout/useQuote';
import type { OrderPayment } from '@/features/payments/rules/orderPayment';
import { fetchDeskBookingCreate } from '../api/fetchDeskBookingCreate';
import { fetchDeskBookingDelete } from '../api/fetchDeskBookingDelete';
import { fetchDeskBookingGet } from '../api/fetchDeskBookingGet';
import { useDeskBookings } from './useDeskBookings';

interface NewDeskBooking {
  booking: Pick<DeskBooking, 'memo' | 'seats' | 'startDate'> & {
    userRefCreator: string;
    userRefOwner: string;
  };
  cost: BookingCost;
  date: DateObject;
  desk: Desk;
  goods: SeenGoods;
  quote: Quote;
}

const getPayingMembership = ({ membershipRefOwner, paymentType }: OrderPayment) =>
  paymentTypeIsCredits(paymentType) || paymentTypeIsDayPasses(paymentType) || paymentTypeIsBill(paymentType)
    ? membershipRefOwner
    : undefined;

/** Books seats at a desk and pays for them. */
export function useDeskPurchase({ booking, cost, date, desk, goods, quote }: NewDeskBooking): Purchase<DeskBooking> {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const { fetchAgain } = useDeskBookings(date);

  return usePurchase({
    subject: `/desk_bookings/${desk.id}`,
    goods,
    quote,
    order: { booking: { ...booking, deskRef: desk.id }, cost },
    create: async (order, payment, intention) => {
      const { payload } = await dispatch(
        fetchDeskBookingCreate({
          membershipId: getPayingMembership(payment),
          ...getPaymentToSend(payment, order.cost),
          deskBooking: { ...order.booking, paymentType: payment.paymentType },
          intention,
        }),
      ).catch((error) => {
        // Somebody was faster: the page below shows what is left.
        if (error.type === EXCEPTION_BOOKING_CONFLICT) fetchAgain().catch(() => undefined);
        throw error;
      });
      return { item: payload.deskBooking, paymentRequest: payload.paymentRequest };
    },
    find: async ({ booking: { deskRef, seats, userRefOwner } }, intention) =>
      (await fetchAgain()).find(
        (found) =>
          found.deskRef === deskRef &&
          found.seats === seats &&
          found.userOwner?.id === userRefOwner &&
          isMadeFor(intention, found.createDate, found.userCreator),
      ),
    describe: ({ seats }) => `${desk.title}, ${displaySeatsLabel({ intl, seats })}`,
    read: async ({ id }) => (await dispatch(fetchDeskBookingGet({ deskBookingId: id }))).payload.deskBooking,
    cancel: ({ id }) => dispatch(fetchDeskBookingDelete({ deskBookingId: id })),
    drop: ({ id }) => dispatch(DESK_BOOKING_DELETE({ deskBookingId: id })),
  });
}
