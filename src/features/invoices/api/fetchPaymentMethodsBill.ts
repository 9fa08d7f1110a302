import { path } from '@/data/api/path';
import { plainCall } from '@/data/api/plainCall';
import { get } from '@/data/api/requests';
import type { QuoteAnswer } from '@/data/records/quoteAnswer';

/** What is left to pay of an invoice, and how; administrators are offered the payer's cards, and payments by other means. */
export const fetchPaymentMethodsBill = ({ billId, role }: { billId: string; role?: 'admin' }) =>
  plainCall<QuoteAnswer>(get(path`/bills/v1.0/${billId}/payment_methods`, { role }));
