import { fetchJson } from '@/data/api/fetchJson';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import type { PaymentPrice } from '@/data/records/paymentPrice';
import type { Plan } from '@/data/records/plan';
import type { QuoteResponse } from '@/data/records/quoteResponse';

/** The credits and day passes of a period, if they are known. */
export type PlanGrants = Partial<Pick<Plan, 'credits' | 'dayPasses'>>;

/** The price of a full period, except for what the payer is charged now. */
export interface PlanPrice extends PaymentPrice {
  /** The first payment is for a part of a period only. */
  isProrated: boolean;
  /** What that part grants. */
  proratedGrants?: PlanGrants;
  /** From when on full periods are charged, if that is known. */
  nextIntervalDate?: string;
}

interface PlanQuoteResponse extends QuoteResponse {
  proratedInterval?: PlanGrants & { moneyGrossAmount: number };
  nextInterval?: { startDate: string };
}

/** What a plan costs from a day on, and how a person or a company could pay it. */
export async function fetchPaymentMethodsPlan({
  isCompanyPurchase,
  planId,
  startDate,
}: {
  isCompanyPurchase: boolean;
  planId: string;
  startDate: string;
}): Promise<QuoteResponse<PlanPrice>> {
  const { nextInterval, paymentMethods, price, proratedInterval } = await fetchJson<PlanQuoteResponse>(
    get(path`/plans/v1.0/${planId}/payment_methods`, { isCompanyPurchase: String(isCompanyPurchase), startDate }),
  );
  return {
    paymentMethods,
    price: {
      ...price,
      moneyGrossAmount: proratedInterval?.moneyGrossAmount ?? price.moneyGrossAmount,
      isProrated: proratedInterval !== undefined,
      proratedGrants: proratedInterval,
      nextIntervalDate: nextInterval?.startDate,
    },
  };
}
