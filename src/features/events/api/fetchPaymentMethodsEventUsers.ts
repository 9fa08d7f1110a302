import { path } from '@/data/api/path';
import { plainCall } from '@/data/api/plainCall';
import { get } from '@/data/api/requests';
import type { QuoteAnswer } from '@/data/records/quoteAnswer';

/** What a ticket costs the viewer, and how they could pay it. */
export const fetchPaymentMethodsEventUsers = ({ eventId }: { eventId: string }) =>
  plainCall<QuoteAnswer>(get(path`/events/v1.0/${eventId}/payment_methods`));
