import { createPageFetcher } from '@/data/api/createPageFetcher';
import { get } from '@/data/api/requests';
import type { RoomBooking } from '@/data/records/roomBooking';

/** Fetches a user's room bookings at all locations, including cancelled ones, latest start first. */
export const fetchRoomBookingsGet = createPageFetcher<RoomBooking, { networkRef: string; userRef?: string }>({
  request: (filters) => get('/room_bookings/v1.0', { limit: 25, ...filters, order: 'startDate:desc' }),
  records: 'roomBookings',
});
