import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import { FETCH_ROOM_BOOKINGS_GET_SUCCESS } from '@/data/store/actions/roomBookings';
import { type BookingsFilters, getBookingsQuery } from './bookingsQuery';

export const fetchBookingsByRoomIdGet = createApiThunk({
  request: ({ roomId, limit = 25, ...filters }: BookingsFilters & { roomId: string }) =>
    get(path`/rooms/v1.0/${roomId}/bookings`, getBookingsQuery({ ...filters, limit })),
  success: FETCH_ROOM_BOOKINGS_GET_SUCCESS,
  meta: ({ endDate, startDate, roomId, searchQueryNext }) => ({ endDate, startDate, roomId, searchQueryNext }),
});
