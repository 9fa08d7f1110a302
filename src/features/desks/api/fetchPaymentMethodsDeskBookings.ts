import { path } from '@/data/api/path';
import { plainCall } from '@/data/api/plainCall';
import { get } from '@/data/api/requests';
import type { QuoteAnswer } from '@/data/records/quoteAnswer';

interface DeskBookingPlan {
  deskId: string;
  seats: number;
  /** ISO 8601 text. */
  startDate: string;
  /** Whom the seats are for. */
  userId: string;
}

/** What a booking would cost a user, and how they could pay it. */
export const fetchPaymentMethodsDeskBookings = ({ deskId, seats, startDate, userId }: DeskBookingPlan) =>
  plainCall<QuoteAnswer>(get(path`/desks/v1.1/${deskId}/payment_methods`, { seats, startDate, userRef: userId }));
