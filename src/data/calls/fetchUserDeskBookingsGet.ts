import { createPageFetcher } from '@/data/api/createPageFetcher';
import { get } from '@/data/api/requests';
import type { DeskBooking } from '@/data/records/deskBooking';

/** Fetches a user's desk bookings at a location, including cancelled ones, with the latest start first. */
export const fetchUserDeskBookingsGet = createPageFetcher<DeskBooking, { organizationRef: string; userRef: string }>({
  request: ({ organizationRef, userRef }) =>
    get('/desk_bookings/v1.1', { limit: 25, order: 'desc', userRef, offset: 0, organizationRef }),
  records: 'deskBookings',
});
