import { path } from '@/data/api/path';
import { plainCall } from '@/data/api/plainCall';
import { get } from '@/data/api/requests';
import type { QuoteAnswer } from '@/data/records/quoteAnswer';

interface CreditPurchase {
  creditOptionId: string;
  /** Who buys: a company, or somebody by their membership. */
  companyId?: string;
  membershipId?: number | string;
}

/** What a package of credits costs, and how it can be paid. */
export const fetchPaymentMethodsCreditOption = ({ companyId, creditOptionId, membershipId }: CreditPurchase) =>
  plainCall<QuoteAnswer>(
    get(path`/credit_options/v1.0/${creditOptionId}/payment_methods`, {
      companyRef: companyId,
      membershipRef: membershipId,
    }),
  );
