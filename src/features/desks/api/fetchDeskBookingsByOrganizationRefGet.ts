import { createApiThunk } from '@/data/api/createApiThunk';
import { get } from '@/data/api/requests';
import { FETCH_DESK_BOOKINGS_GET_SUCCESS } from '@/data/store/actions/deskBookings';

interface DeskBookingsFilters {
  organizationRef: string;
  /** ISO 8601 dates. */
  startDate: string;
  endDate: string;
}

/** Fetches the desk bookings of a location that overlap a period. */
export const fetchDeskBookingsByOrganizationRefGet = createApiThunk({
  request: ({ endDate, organizationRef, startDate }: DeskBookingsFilters) =>
    get('/desk_bookings/v1.1', { 'startDate[lt]': endDate, 'endDate[gt]': startDate, organizationRef }),
  success: FETCH_DESK_BOOKINGS_GET_SUCCESS,
  meta: (period) => period,
});
