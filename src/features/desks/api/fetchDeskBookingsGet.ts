import { createPageFetcher } from '@/data/api/createPageFetcher';
import { get } from '@/data/api/requests';
import type { DeskBooking } from '@/data/records/deskBooking';

/** Fetches a user's desk bookings at all locations, including cancelled ones, latest start first. */
export const fetchDeskBookingsGet = createPageFetcher<DeskBooking, { networkRef: string; userRef?: string }>({
  request: (filters) => get('/desk_bookings/v1.1', { limit: 25, ...filters, order: 'startDate:desc' }),
  records: 'deskBookings',
});
