import { fetchJson } from '@/data/api/fetchJson';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import type { QuoteResponse } from '@/data/records/quoteResponse';

interface CreditQuoteRequest {
  creditOptionId: string;
  /** The buyer: a company or a member. */
  companyId?: string;
  membershipId?: number | string;
}

/** Returns the price of a credit package, and the available payment methods. */
export const fetchPaymentMethodsCreditOption = ({ companyId, creditOptionId, membershipId }: CreditQuoteRequest) =>
  fetchJson<QuoteResponse>(
    get(path`/credit_options/v1.0/${creditOptionId}/payment_methods`, {
      companyRef: companyId,
      membershipRef: membershipId,
    }),
  );
