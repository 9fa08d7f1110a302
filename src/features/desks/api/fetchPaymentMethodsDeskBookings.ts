import { fetchJson } from '@/data/api/fetchJson';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import type { QuoteResponse } from '@/data/records/quoteResponse';

interface DeskBookingQuoteRequest {
  deskId: string;
  seats: number;
  /** ISO 8601 text. */
  startDate: string;
  /** Whom the seats are for. */
  userId: string;
}

/** What a booking would cost a user, and how they could pay it. */
export const fetchPaymentMethodsDeskBookings = ({ deskId, seats, startDate, userId }: DeskBookingQuoteRequest) =>
  fetchJson<QuoteResponse>(get(path`/desks/v1.1/${deskId}/payment_methods`, { seats, startDate, userRef: userId }));
