import { fetchJson } from '@/data/api/fetchJson';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import type { QuoteResponse } from '@/data/records/quoteResponse';

interface RoomBookingQuoteRequest {
  roomId: string;
  /** User for whom the room is booked. */
  userId: string;
  /** ISO 8601 dates. */
  startDate: string;
  endDate: string;
}

/** Fetches the price of a room booking for a user, and their payment methods. */
export const fetchPaymentMethodsRoomBookings = ({ endDate, roomId, startDate, userId }: RoomBookingQuoteRequest) =>
  fetchJson<QuoteResponse>(get(path`/rooms/v1.0/${roomId}/payment_methods`, { endDate, startDate, userRef: userId }));
