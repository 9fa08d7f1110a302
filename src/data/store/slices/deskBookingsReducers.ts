import type { DeskBooking } from '@/data/records/deskBooking';
import {
  DESK_BOOKING_DELETE,
  FETCH_DESK_BOOKING_CREATE_SUCCESS,
  FETCH_DESK_BOOKING_DELETE_SUCCESS,
  FETCH_DESK_BOOKING_GET_SUCCESS,
  FETCH_DESK_BOOKING_UPDATE_SUCCESS,
  FETCH_DESK_BOOKINGS_GET_SUCCESS,
} from '../actions/deskBookings';
import { FETCH_DESK_DELETE_SUCCESS } from '../actions/desks';
import { defineListSlice } from '../defineListSlice';
import { filterItems, itemsUpdateIfNotDeepEqualReducer, itemUpdateIfNotDeepEqualReducer, removeItem } from '../lists';

export const deskBookingsReducers = defineListSlice<{ deskBookings: DeskBooking[] }>(
  'deskBookings',
  (on) => {
    on(FETCH_DESK_BOOKINGS_GET_SUCCESS, (bookings, { meta, payload }) => {
      const start = Date.parse(meta.startDate);
      const end = Date.parse(meta.endDate);
      return itemsUpdateIfNotDeepEqualReducer(
        bookings,
        payload.deskBookings,
        ({ endDate, organizationRef, startDate }) =>
          organizationRef !== meta.organizationRef || Date.parse(startDate) >= end || Date.parse(endDate) <= start,
      );
    });
    on(
      [FETCH_DESK_BOOKING_CREATE_SUCCESS, FETCH_DESK_BOOKING_GET_SUCCESS, FETCH_DESK_BOOKING_UPDATE_SUCCESS],
      (bookings, { payload }) => itemUpdateIfNotDeepEqualReducer(bookings, payload.deskBooking),
    );
    on(FETCH_DESK_BOOKING_DELETE_SUCCESS, (bookings, { meta }) => removeItem(bookings, meta.deskBookingId));
    on(DESK_BOOKING_DELETE, (bookings, { deskBookingId }) => removeItem(bookings, deskBookingId));
    on(FETCH_DESK_DELETE_SUCCESS, (bookings, { meta }) =>
      filterItems(bookings, ({ deskRef }) => deskRef !== meta.deskId),
    );
  },
  ({ endDate }) => endDate,
);
