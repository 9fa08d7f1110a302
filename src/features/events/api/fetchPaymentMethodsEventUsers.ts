import { fetchJson } from '@/data/api/fetchJson';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import type { QuoteResponse } from '@/data/records/quoteResponse';

/** Fetches the price of a ticket for the signed-in user, and their payment methods. */
export const fetchPaymentMethodsEventUsers = ({ eventId }: { eventId: string }) =>
  fetchJson<QuoteResponse>(get(path`/events/v1.0/${eventId}/payment_methods`));
