import { EXCEPTION_BOOKING_CONFLICT } from '@/data/api/exceptions';
import type { DateObject } from '@/data/helpers/dates';
import { paymentTypeIsBill, paymentTypeIsCredits, paymentTypeIsDayPasses } from '@/data/helpers/paymentTypes';
import type { DeskBooking } from '@/data/records/deskBooking';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import { DESK_BOOKING_DELETE } from '@/data/store/actions/deskBookings';
import { useAppDispatch } from '@/data/store/hooks';
import { type BookingCost, getPaymentToSend } from '@/features/bookings/rules/typedPrices';
import { type Purchase, usePurchase } from '@/features/payments/checkout/usePurchase';
import { fetchDeskBookingCreate } from '../api/fetchDeskBookingCreate';
import { fetchDeskBookingGet } from '../api/fetchDeskBookingGet';
import { useDeskBookings } from './useDeskBookings';

interface NewDeskBooking {
  booking: Pick<DeskBooking, 'deskRef' | 'memo' | 'seats' | 'startDate'> & {
    userRefCreator: string;
    userRefOwner: string;
  };
  cost: BookingCost;
  date: DateObject;
}

const getPayingMembership = ({ membershipRefOwner, type }: PaymentMethodOption) =>
  paymentTypeIsCredits(type) || paymentTypeIsDayPasses(type) || paymentTypeIsBill(type)
    ? membershipRefOwner
    : undefined;

/** Books seats at a desk and pays for them. */
export function useDeskPurchase({ booking, cost, date }: NewDeskBooking): Purchase<DeskBooking> {
  const dispatch = useAppDispatch();
  const { deskBookings, fetchAgain } = useDeskBookings(date);

  return usePurchase<DeskBooking>({
    create: async (paymentMethod) => {
      const { payload } = await dispatch(
        fetchDeskBookingCreate({
          membershipId: getPayingMembership(paymentMethod),
          ...getPaymentToSend(paymentMethod, cost),
          deskBooking: { ...booking, paymentType: paymentMethod.type },
        }),
      ).catch((error) => {
        // Somebody was faster: the page below shows what is left.
        if (error.type === EXCEPTION_BOOKING_CONFLICT) fetchAgain().catch(() => undefined);
        throw error;
      });
      return { item: payload.deskBooking, paymentRequest: payload.paymentRequest };
    },
    // Somebody can book the same desk twice, so that only a booking that is new can be the one.
    find: async () =>
      (await fetchAgain()).find(
        ({ deskRef, id, seats, userOwner }) =>
          deskRef === booking.deskRef &&
          seats === booking.seats &&
          userOwner?.id === booking.userRefOwner &&
          !deskBookings.some((known) => known.id === id),
      ),
    read: async ({ id }) => (await dispatch(fetchDeskBookingGet({ deskBookingId: id }))).payload.deskBooking,
    drop: ({ id }) => dispatch(DESK_BOOKING_DELETE({ deskBookingId: id })),
  });
}
