import type { RoomBooking } from '@/data/records/roomBooking';
import {
  FETCH_ROOM_BOOKING_ATTENDEE_REMOVE_SUCCESS,
  FETCH_ROOM_BOOKING_CREATE_SUCCESS,
  FETCH_ROOM_BOOKING_DELETE_SUCCESS,
  FETCH_ROOM_BOOKING_GET_SUCCESS,
  FETCH_ROOM_BOOKING_UPDATE_SUCCESS,
  FETCH_ROOM_BOOKINGS_GET_SUCCESS,
  ROOM_BOOKING_DELETE,
  type RoomBookingsFilter,
} from '../actions/roomBookings';
import { FETCH_ROOM_DELETE_SUCCESS } from '../actions/rooms';
import { defineListSlice } from '../defineListSlice';
import {
  filterItems,
  itemsUpdateIfNotDeepEqualReducer,
  itemUpdateIfNotDeepEqualReducer,
  removeItem,
  updateItem,
} from '../lists';

export const roomBookingsReducers = defineListSlice<{ roomBookings: RoomBooking[] }>(
  'roomBookings',
  (on) => {
    on(FETCH_ROOM_BOOKINGS_GET_SUCCESS, (bookings, { meta, payload }) =>
      // Keeps the stored order, because screens sort bookings themselves. Otherwise, calendars with different filters
      // would keep changing the order.
      itemsUpdateIfNotDeepEqualReducer(
        bookings,
        payload.roomBookings,
        (booking) => Boolean(meta.searchQueryNext) || !matchesFilter(booking, meta),
      ),
    );
    on(
      [FETCH_ROOM_BOOKING_CREATE_SUCCESS, FETCH_ROOM_BOOKING_GET_SUCCESS, FETCH_ROOM_BOOKING_UPDATE_SUCCESS],
      (bookings, { payload }) => itemUpdateIfNotDeepEqualReducer(bookings, payload.roomBooking),
    );
    on(FETCH_ROOM_BOOKING_DELETE_SUCCESS, (bookings, { meta }) => removeItem(bookings, meta.bookingId));
    on(ROOM_BOOKING_DELETE, (bookings, { roomBookingId }) => removeItem(bookings, roomBookingId));
    on(FETCH_ROOM_BOOKING_ATTENDEE_REMOVE_SUCCESS, (bookings, { meta }) =>
      updateItem(bookings, meta.roomBookingId, (booking) => ({
        ...booking,
        attendees: removeItem(booking.attendees ?? [], meta.attendeeId),
      })),
    );
    on(FETCH_ROOM_DELETE_SUCCESS, (bookings, { meta }) =>
      filterItems(bookings, ({ roomRef }) => roomRef !== meta.roomId),
    );
  },
  ({ dateEnd }) => dateEnd,
);

/** Whether a response to a request with this filter contains the booking. */
function matchesFilter(booking: RoomBooking, filter: RoomBookingsFilter): boolean {
  const { organizationRef, roomId, userRef, startDate, endDate } = filter;
  if (organizationRef && booking.organizationRef !== organizationRef) return false;
  const starts = endDate === undefined || Date.parse(booking.dateStart) < endDate;
  const ends = startDate === undefined || Date.parse(booking.dateEnd) > startDate;
  const hasBounds = startDate !== undefined && endDate !== undefined;
  if (roomId) return booking.roomRef === roomId && (!hasBounds || (starts && ends));
  if (userRef && booking.userOwner?.id !== userRef) return false;
  return (startDate !== undefined || endDate !== undefined) && starts && ends;
}
