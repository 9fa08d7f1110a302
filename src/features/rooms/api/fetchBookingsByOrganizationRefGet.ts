import { get } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { FETCH_ROOM_BOOKINGS_GET_SUCCESS } from '@/data/store/actions/roomBookings';
import { type BookingsQuestion, getBookingsQuery } from './bookingsQuery';

interface LocationBookingsQuestion extends BookingsQuestion {
  organizationRef?: string;
  /** Only the bookings that this user made. */
  userRef?: string;
}

/** What takes place in the rooms of a location. */
export const fetchBookingsByOrganizationRefGet = storeCall({
  request: (question: LocationBookingsQuestion) => get('/room_bookings/v1.0', getBookingsQuery(question, question)),
  success: FETCH_ROOM_BOOKINGS_GET_SUCCESS,
  meta: ({ endDate, startDate, organizationRef, searchQueryNext, userRef }) => ({
    endDate,
    startDate,
    organizationRef,
    searchQueryNext,
    userRef,
  }),
});
