import { parseNumberFromString } from '@/data/helpers/numbers';
import { paymentTypeIsBill, paymentTypeIsCredits, paymentTypeIsNotSaved } from '@/data/helpers/paymentTypes';
import type { Membership } from '@/data/records/membership';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import type { RoomBooking, RoomBookingToSend } from '@/data/records/roomBooking';
import { ROOM_BOOKING_DELETE } from '@/data/store/actions/roomBookings';
import { useAppDispatch } from '@/data/store/hooks';
import type { BookingPrices } from '@/features/bookings/rules/typedPrices';
import { type Checkout, useCheckout } from '@/features/payments/checkout/useCheckout';
import { createRandomId } from '@/platform/randomId';
import { fetchBookingCreate } from '../api/fetchBookingCreate';
import { fetchBookingGet } from '../api/fetchBookingGet';
import { fetchBookingsByRoomIdGet } from '../api/fetchBookingsByRoomIdGet';

interface NewBooking {
  booking: Omit<RoomBookingToSend, 'id' | 'paymentType'> & Pick<RoomBooking, 'roomRef'>;
  /** The people of the location, the booker among them. */
  memberships: Membership[];
  prices: BookingPrices;
}

/** Books a room and pays for it. */
export function useBookingCheckout({ booking, memberships, prices }: NewBooking): Checkout<RoomBooking> {
  const dispatch = useAppDispatch();

  const getPayingMembership = ({ membershipRefOwner, type }: PaymentMethodOption) =>
    paymentTypeIsCredits(type) || paymentTypeIsBill(type)
      ? membershipRefOwner
      : memberships.find(({ user }) => user?.id === booking.userRefOwner)?.id;

  /** The calendar behind the dialog would still show the time as free. */
  const showWhoWasFaster = () => {
    const { dateEnd: endDate, dateStart: startDate, roomRef: roomId } = booking;
    dispatch(fetchBookingsByRoomIdGet({ endDate, roomId, startDate })).catch(() => undefined);
  };

  return useCheckout<RoomBooking>({
    purchase: async (paymentMethod) => {
      const { payload } = await dispatch(
        fetchBookingCreate({
          membershipId: getPayingMembership(paymentMethod),
          // A gateway asks for what the server has quoted.
          ...(!paymentTypeIsNotSaved(paymentMethod.type) && {
            paymentMethodId: paymentMethod.id,
            priceCredits: parseNumberFromString(prices.priceCredits),
            priceMoney: parseNumberFromString(prices.priceMoney),
          }),
          booking: { ...booking, id: createRandomId(), paymentType: paymentMethod.type },
        }),
      ).catch((error) => {
        showWhoWasFaster();
        throw error;
      });
      const { paymentRequest, roomBooking } = payload;
      return { item: roomBooking, paymentRequest, money: roomBooking.transaction?.money };
    },
    // The booking itself, not the payment page, says what is paid.
    onSuccess: ({ id }) => dispatch(fetchBookingGet({ bookingId: id })).catch(() => undefined),
    onFailure: ({ id }) => dispatch(ROOM_BOOKING_DELETE({ roomBookingId: id })),
  });
}
