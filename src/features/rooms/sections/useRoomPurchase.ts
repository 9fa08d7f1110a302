import type { ApiError } from '@/data/api/apiError';
import { EXCEPTION_BOOKING_CONFLICT } from '@/data/api/exceptions';
import { MINUTE } from '@/data/dates/durations';
import type { Memberships } from '@/data/hooks/useMemberships';
import type { Room } from '@/data/records/room';
import type { RoomBooking, RoomBookingRequest } from '@/data/records/roomBooking';
import { useAppDispatch } from '@/data/store/hooks';
import { type BookingCost, createBookingPaymentRequest } from '@/features/bookings/rules/bookingCost';
import type { ShownGoods } from '@/features/payments/checkout/useGoodsForSale';
import { type Purchase, usePurchase } from '@/features/payments/checkout/usePurchase';
import type { Quote } from '@/features/payments/checkout/useQuote';
import type { PaymentDetails } from '@/features/payments/rules/paymentDetails';
import { fetchBookingCreate } from '../api/fetchBookingCreate';
import { fetchBookingDelete } from '../api/fetchBookingDelete';
import { fetchBookingGet } from '../api/fetchBookingGet';
import { fetchBookingsByRoomIdGet } from '../api/fetchBookingsByRoomIdGet';
import { isBookedAtSameTime } from '../api/findRoomBooking';
import { convertFromPreparationToMin } from '../rules/bookingTimes';
import { useRoomPurchaseDefinition } from './useRoomPurchaseDefinition';

interface RoomPurchaseOptions {
  booking: Omit<RoomBookingRequest, 'id' | 'paymentType'>;
  cost: BookingCost;
  goods: ShownGoods;
  members: Memberships;
  quote: Quote;
  room: Room;
}

export function useRoomPurchase({
  booking,
  cost,
  goods,
  members,
  quote,
  room,
}: RoomPurchaseOptions): Purchase<RoomBooking> {
  const dispatch = useAppDispatch();

  const getPayingMembership = ({ membershipRefOwner }: PaymentDetails) =>
    membershipRefOwner ?? members.memberships.find(({ user }) => user?.id === booking.userRefOwner)?.id;

  /**
   * Fetches the bookings around a time, including the preparation time. This also updates the calendar behind the
   * dialog.
   */
  const fetchNeighbours = async ({ dateEnd, dateStart }: RoomPurchaseOptions['booking']) => {
    const preparation = convertFromPreparationToMin(room.preparationMinutes) * MINUTE;
    const [startDate, endDate] = [dateStart - preparation, dateEnd + preparation];
    const { payload } = await dispatch(fetchBookingsByRoomIdGet({ endDate, roomId: room.id, startDate }));
    return payload.roomBookings;
  };

  return usePurchase({
    definition: useRoomPurchaseDefinition(),
    goods,
    quote,
    order: { booking: { ...booking, roomRef: room.id }, cost },
    create: async (order, payment, unconfirmedRequest) => {
      const response = dispatch(
        fetchBookingCreate({
          membershipId: getPayingMembership(payment),
          ...createBookingPaymentRequest(payment, order.cost),
          booking: { ...order.booking, id: unconfirmedRequest.key, paymentType: payment.paymentType },
          unconfirmedRequest,
        }),
      );
      try {
        const { roomBooking: item, paymentRequest } = (await response).payload;
        return { item, paymentRequest };
      } catch (error) {
        if ((error as ApiError).type !== EXCEPTION_BOOKING_CONFLICT) throw error;
        // The room is already booked. If the booker did so, but hasn't paid yet, continue with that payment.
        const neighbours = await fetchNeighbours(order.booking).catch(() => []);
        const item = neighbours.find((booked) => isBookedAtSameTime(booked, order.booking));
        const requestId = item?.transaction?.money?.payment?.requestId;
        if (!requestId) throw error;
        return { item, paymentRequest: { id: requestId } };
      }
    },
    refetch: async ({ id }) => (await dispatch(fetchBookingGet({ bookingId: id }))).payload.roomBooking,
    cancel: ({ id }) => dispatch(fetchBookingDelete({ bookingId: id })),
  });
}
