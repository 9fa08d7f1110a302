import { fetchJson } from '@/data/api/fetchJson';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import type { QuoteResponse } from '@/data/records/quoteResponse';

/**
 * Returns the amount due for an invoice, and the available payment methods. For administrators, these are the payer's
 * saved cards and payments outside the app.
 */
export const fetchPaymentMethodsBill = ({ billId, role }: { billId: string; role?: 'admin' }) =>
  fetchJson<QuoteResponse>(get(path`/bills/v1.0/${billId}/payment_methods`, { role }));
