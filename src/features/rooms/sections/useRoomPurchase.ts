import { EXCEPTION_BOOKING_CONFLICT } from '@/data/api/exceptions';
import { MINUTE } from '@/data/helpers/durations';
import { paymentTypeIsBill, paymentTypeIsCredits } from '@/data/helpers/paymentTypes';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import type { Room } from '@/data/records/room';
import type { RoomBooking, RoomBookingToSend } from '@/data/records/roomBooking';
import { ROOM_BOOKING_DELETE } from '@/data/store/actions/roomBookings';
import { useAppDispatch } from '@/data/store/hooks';
import { type BookingCost, getPaymentToSend } from '@/features/bookings/rules/typedPrices';
import { useMemberships } from '@/features/community/sections/useMemberships';
import { type Purchase, usePurchase } from '@/features/payments/checkout/usePurchase';
import { createTimeId } from '@/platform/randomId';
import { fetchBookingCreate } from '../api/fetchBookingCreate';
import { fetchBookingGet } from '../api/fetchBookingGet';
import { fetchBookingsByRoomIdGet } from '../api/fetchBookingsByRoomIdGet';
import { convertFromPreparationToMin } from '../rules/bookingTimes';

interface NewBooking {
  booking: Omit<RoomBookingToSend, 'id' | 'paymentType'>;
  cost: BookingCost;
  room: Room;
}

/** Books a room and pays for it. */
export function useRoomPurchase({ booking, cost, room }: NewBooking): Purchase<RoomBooking> {
  const dispatch = useAppDispatch();
  const memberships = useMemberships(room.organizationRef);

  const getPayingMembership = ({ membershipRefOwner, type }: PaymentMethodOption) =>
    paymentTypeIsCredits(type) || paymentTypeIsBill(type)
      ? membershipRefOwner
      : memberships.find(({ user }) => user?.id === booking.userRefOwner)?.id;

  /** What is booked around the time, preparation included. The calendar behind the dialog shows it then. */
  const fetchNeighbours = async () => {
    const preparation = convertFromPreparationToMin(room.preparationMinutes) * MINUTE;
    const [startDate, endDate] = [booking.dateStart - preparation, booking.dateEnd + preparation];
    const { payload } = await dispatch(fetchBookingsByRoomIdGet({ endDate, roomId: room.id, startDate }));
    return payload.roomBookings;
  };

  return usePurchase<RoomBooking>({
    create: async (paymentMethod) => {
      const { payload } = await dispatch(
        fetchBookingCreate({
          membershipId: getPayingMembership(paymentMethod),
          ...getPaymentToSend(paymentMethod, cost),
          booking: { ...booking, roomRef: room.id, id: createTimeId(), paymentType: paymentMethod.type },
        }),
      ).catch((error) => {
        // Somebody was faster.
        if (error.type === EXCEPTION_BOOKING_CONFLICT) fetchNeighbours().catch(() => undefined);
        throw error;
      });
      return { item: payload.roomBooking, paymentRequest: payload.paymentRequest };
    },
    find: async () =>
      (await fetchNeighbours()).find(
        ({ dateStart, userOwner }) =>
          userOwner?.id === booking.userRefOwner && Date.parse(dateStart) === booking.dateStart,
      ),
    read: async ({ id }) => (await dispatch(fetchBookingGet({ bookingId: id }))).payload.roomBooking,
    drop: ({ id }) => dispatch(ROOM_BOOKING_DELETE({ roomBookingId: id })),
  });
}
