import { fetchJson } from '@/data/api/fetchJson';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import type { QuoteResponse } from '@/data/records/quoteResponse';

interface RoomBookingQuoteRequest {
  roomId: string;
  /** Whom the booking is for. */
  userId: string;
  /** ISO 8601 texts. */
  startDate: string;
  endDate: string;
}

/** What a booking would cost a user, and how they could pay it. */
export const fetchPaymentMethodsRoomBookings = ({ endDate, roomId, startDate, userId }: RoomBookingQuoteRequest) =>
  fetchJson<QuoteResponse>(get(path`/rooms/v1.0/${roomId}/payment_methods`, { endDate, startDate, userRef: userId }));
