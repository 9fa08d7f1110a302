import { get } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { FETCH_DESK_BOOKINGS_GET_SUCCESS } from '@/data/store/actions/deskBookings';

interface Stretch {
  organizationRef: string;
  /** ISO 8601 texts. */
  startDate: string;
  endDate: string;
}

/** The bookings of a location that overlap the time between two instants. */
export const fetchDeskBookingsByOrganizationRefGet = storeCall({
  request: ({ endDate, organizationRef, startDate }: Stretch) =>
    get('/desk_bookings/v1.1', { 'startDate[lt]': endDate, 'endDate[gt]': startDate, organizationRef }),
  success: FETCH_DESK_BOOKINGS_GET_SUCCESS,
  meta: (stretch) => stretch,
});
