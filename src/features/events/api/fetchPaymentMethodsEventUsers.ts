import { fetchJson } from '@/data/api/fetchJson';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import type { QuoteResponse } from '@/data/records/quoteResponse';

/** What a ticket costs the viewer, and how they could pay it. */
export const fetchPaymentMethodsEventUsers = ({ eventId }: { eventId: string }) =>
  fetchJson<QuoteResponse>(get(path`/events/v1.0/${eventId}/payment_methods`));
