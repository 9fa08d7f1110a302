import { createPageFetcher } from '@/data/api/createPageFetcher';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import type { RoomBooking } from '@/data/records/roomBooking';

/** Fetches a user's room bookings at a location, including cancelled ones, with the latest start first. */
export const fetchUserRoomBookingsGet = createPageFetcher<RoomBooking, { organizationRef: string; userRef: string }>({
  request: ({ organizationRef, userRef }) =>
    get(path`/users/v1.1/${userRef}/room_bookings`, { limit: 25, organizationRef, offset: 0, order: 'startDate:desc' }),
  records: 'roomBookings',
});
