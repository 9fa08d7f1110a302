import { createApiThunk } from '@/data/api/createApiThunk';
import { get } from '@/data/api/requests';
import { FETCH_ROOM_BOOKINGS_GET_SUCCESS } from '@/data/store/actions/roomBookings';
import { type BookingsFilters, getBookingsQuery } from './bookingsQuery';

interface LocationBookingsFilters extends BookingsFilters {
  organizationRef?: string;
  userRef?: string;
}

export const fetchBookingsByOrganizationRefGet = createApiThunk({
  request: (filters: LocationBookingsFilters) => get('/room_bookings/v1.0', getBookingsQuery(filters, filters)),
  success: FETCH_ROOM_BOOKINGS_GET_SUCCESS,
  meta: ({ endDate, startDate, organizationRef, searchQueryNext, userRef }) => ({
    endDate,
    startDate,
    organizationRef,
    searchQueryNext,
    userRef,
  }),
});
