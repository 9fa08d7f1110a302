import { fetchJson } from '@/data/api/fetchJson';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import type { QuoteResponse } from '@/data/records/quoteResponse';

interface DeskBookingQuoteRequest {
  deskId: string;
  seats: number;
  /** ISO 8601 date. */
  startDate: string;
  /** User for whom the seats are booked. */
  userId: string;
}

/** Fetches the price of a desk booking for a user, and their payment methods. */
export const fetchPaymentMethodsDeskBookings = ({ deskId, seats, startDate, userId }: DeskBookingQuoteRequest) =>
  fetchJson<QuoteResponse>(get(path`/desks/v1.1/${deskId}/payment_methods`, { seats, startDate, userRef: userId }));
