import { fetchJson } from '@/data/api/fetchJson';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import type { QuoteResponse } from '@/data/records/quoteResponse';

/** What is left to pay of an invoice, and how; administrators are offered the payer's cards, and payments by other means. */
export const fetchPaymentMethodsBill = ({ billId, role }: { billId: string; role?: 'admin' }) =>
  fetchJson<QuoteResponse>(get(path`/bills/v1.0/${billId}/payment_methods`, { role }));
