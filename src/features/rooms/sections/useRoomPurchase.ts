import type { ApiError } from '@/data/api/apiError';
import { EXCEPTION_BOOKING_CONFLICT } from '@/data/api/exceptions';
import { MINUTE } from '@/data/helpers/durations';
import type { Memberships } from '@/data/hooks/useMemberships';
import type { Room } from '@/data/records/room';
import type { RoomBooking, RoomBookingToSend } from '@/data/records/roomBooking';
import { useAppDispatch } from '@/data/store/hooks';
import { type BookingCost, getPaymentToSend } from '@/features/bookings/rules/typedPrices';
import type { SeenGoods } from '@/features/payments/checkout/useGoods';
import { type Purchase, usePurchase } from '@/features/payments/checkout/usePurchase';
import type { Quote } from '@/features/payments/checkout/useQuote';
import type { OrderPayment } from '@/features/payments/rules/orderPayment';
import { fetchBookingCreate } from '../api/fetchBookingCreate';
import { fetchBookingDelete } from '../api/fetchBookingDelete';
import { fetchBookingGet } from '../api/fetchBookingGet';
import { fetchBookingsByRoomIdGet } from '../api/fetchBookingsByRoomIdGet';
import { isBookedAs } from '../api/findRoomBooking';
import { convertFromPreparationToMin } from '../rules/bookingTimes';
import { useRoomOrders } from './useRoomOrders';

interface NewBooking {
  booking: Omit<RoomBookingToSend, 'id' | 'paymentType'>;
  cost: BookingCost;
  goods: SeenGoods;
  /** Of the location. */
  members: Memberships;
  quote: Quote;
  room: Room;
}

/** Books a room and pays for it. */
export function useRoomPurchase({ booking, cost, goods, members, quote, room }: NewBooking): Purchase<RoomBooking> {
  const dispatch = useAppDispatch();

  const getPayingMembership = ({ membershipRefOwner }: OrderPayment) =>
    membershipRefOwner ?? members.memberships.find(({ user }) => user?.id === booking.userRefOwner)?.id;

  /** What is booked around a time, preparation included. The calendar behind the dialog shows it then. */
  const fetchNeighbours = async ({ dateEnd, dateStart }: NewBooking['booking']) => {
    const preparation = convertFromPreparationToMin(room.preparationMinutes) * MINUTE;
    const [startDate, endDate] = [dateStart - preparation, dateEnd + preparation];
    const { payload } = await dispatch(fetchBookingsByRoomIdGet({ endDate, roomId: room.id, startDate }));
    return payload.roomBookings;
  };

  return usePurchase({
    orders: useRoomOrders(),
    goods,
    quote,
    order: { booking: { ...booking, roomRef: room.id }, cost },
    create: async (order, payment, intention) => {
      const answer = dispatch(
        fetchBookingCreate({
          membershipId: getPayingMembership(payment),
          ...getPaymentToSend(payment, order.cost),
          booking: { ...order.booking, id: intention.key, paymentType: payment.paymentType },
          intention,
        }),
      );
      try {
        const { roomBooking: item, paymentRequest } = (await answer).payload;
        return { item, paymentRequest };
      } catch (error) {
        if ((error as ApiError).type !== EXCEPTION_BOOKING_CONFLICT) throw error;
        // Somebody was faster: perhaps the booker, who still has to pay for it.
        const neighbours = await fetchNeighbours(order.booking).catch(() => []);
        const item = neighbours.find((booked) => isBookedAs(booked, order.booking));
        const requestId = item?.transaction?.money?.payment?.requestId;
        if (!requestId) throw error;
        return { item, paymentRequest: { id: requestId } };
      }
    },
    read: async ({ id }) => (await dispatch(fetchBookingGet({ bookingId: id }))).payload.roomBooking,
    cancel: ({ id }) => dispatch(fetchBookingDelete({ bookingId: id })),
  });
}
