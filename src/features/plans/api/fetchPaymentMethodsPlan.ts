import { fetchJson } from '@/data/api/fetchJson';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import type { PaymentPrice } from '@/data/records/paymentPrice';
import type { Plan } from '@/data/records/plan';
import type { QuoteResponse } from '@/data/records/quoteResponse';

/** Credits and day passes that a billing period includes, if they are known. */
export type PlanGrants = Partial<Pick<Plan, 'credits' | 'dayPasses'>>;

/** Price of a complete billing period, except for `moneyGrossAmount`: that is charged now. */
export interface PlanPrice extends PaymentPrice {
  /** Whether the first payment covers only a part of a billing period. */
  isProrated: boolean;
  /** Credits and day passes that the prorated first period includes. */
  proratedGrants?: PlanGrants;
  /** Start of the first complete billing period, if it is known. */
  nextIntervalDate?: string;
}

interface PlanQuoteResponse extends QuoteResponse {
  proratedInterval?: PlanGrants & { moneyGrossAmount: number };
  nextInterval?: { startDate: string };
}

/** Returns the price of a plan from a start date on, and the available payment methods. */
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
