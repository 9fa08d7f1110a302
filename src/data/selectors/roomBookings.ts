import { shallowEqual } from 'react-redux';
import { createSelector } from 'reselect';
import { compareDates } from '@/data/comparison/sorting';
import { isIntervalInInterval } from '@/data/dates/intervals';
import type { RoomBooking } from '@/data/records/roomBooking';
import { useAppSelector } from '@/data/store/hooks';
import type { RootState } from '@/data/store/rootReducer';
import { compareTexts, getStringToCompare } from '@/data/texts/texts';
import { selectRoomById } from './rooms';
import { useRecordInRoute } from './useRecordInRoute';

const selectRoomBookings = (state: RootState) => state.roomBookingsReducers.roomBookings;

/** Returns the bookings by room id, without cancelled ones. */
const selectRoomBookingsByRoom = createSelector([selectRoomBookings], (bookings) => {
  const bookingsByRoom = new Map<string, RoomBooking[]>();
  for (const booking of getSortedBookingsAsc(bookings)) {
    if (booking.deleteDate) continue;
    const others = bookingsByRoom.get(booking.roomRef);
    if (others) others.push(booking);
    else bookingsByRoom.set(booking.roomRef, [booking]);
  }
  return bookingsByRoom;
});

interface RoomInterval {
  roomId: string;
  fromMsec: number;
  untilMsec: number;
}

const selectRoomSchedule = createSelector(
  [
    (state: RootState, { roomId }: RoomInterval) => selectRoomBookingsByRoom(state).get(roomId),
    (_, { fromMsec }) => fromMsec,
    (_, { untilMsec }) => untilMsec,
  ],
  (bookings = [], fromMsec, untilMsec) =>
    bookings.filter(({ dateEnd, dateStart }) =>
      isIntervalInInterval(fromMsec, untilMsec, Date.parse(dateStart), Date.parse(dateEnd)),
    ),
);

/** Returns the bookings of a room in a time interval. Rerenders only if they change. */
export const useSelectorRoomSchedule = (interval: RoomInterval) =>
  useAppSelector((state) => selectRoomSchedule(state, interval), shallowEqual);

/** Sorts bookings by start, and then by end. */
export const getSortedBookingsAsc = <Booking extends Pick<RoomBooking, 'id' | 'dateStart' | 'dateEnd'>>(
  bookings: Booking[],
): Booking[] =>
  [...bookings].sort(
    (one, other) =>
      compareDates(one.dateStart, other.dateStart) ||
      compareDates(one.dateEnd, other.dateEnd) ||
      compareTexts(getStringToCompare(one.id), getStringToCompare(other.id)),
  );

export const useSelectorRoomBookingInRoute = () => useRecordInRoute(selectRoomBookings, 'bookingId');

export function useSelectorRoomOfBookingInRoute() {
  const booking = useSelectorRoomBookingInRoute();
  return useAppSelector((state) => selectRoomById(state, booking?.roomRef));
}
