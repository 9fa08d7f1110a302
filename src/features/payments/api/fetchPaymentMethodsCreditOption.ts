import { fetchJson } from '@/data/api/fetchJson';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import type { QuoteResponse } from '@/data/records/quoteResponse';

interface CreditQuoteRequest {
  creditOptionId: string;
  /** Who buys: a company, or somebody by their membership. */
  companyId?: string;
  membershipId?: number | string;
}

/** What a package of credits costs, and how it can be paid. */
export const fetchPaymentMethodsCreditOption = ({ companyId, creditOptionId, membershipId }: CreditQuoteRequest) =>
  fetchJson<QuoteResponse>(
    get(path`/credit_options/v1.0/${creditOptionId}/payment_methods`, {
      companyRef: companyId,
      membershipRef: membershipId,
    }),
  );
