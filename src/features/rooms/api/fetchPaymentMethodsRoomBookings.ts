import { path } from '@/data/api/path';
import { plainCall } from '@/data/api/plainCall';
import { get } from '@/data/api/requests';
import type { QuoteAnswer } from '@/data/records/quoteAnswer';

interface RoomBookingPlan {
  roomId: string;
  /** Whom the booking is for. */
  userId: string;
  /** ISO 8601 texts. */
  startDate: string;
  endDate: string;
}

/** What a booking would cost a user, and how they could pay it. */
export const fetchPaymentMethodsRoomBookings = ({ endDate, roomId, startDate, userId }: RoomBookingPlan) =>
  plainCall<QuoteAnswer>(get(path`/rooms/v1.0/${roomId}/payment_methods`, { endDate, startDate, userRef: userId }));
