import type { Payer } from '@/data/records/payer';

/** What the invoices of somebody come to in each currency. What they owe is below 0. */
export const getBalancesByCurrency = ({ billBalancesFormer, ...payer }: Payer): number[] =>
  [payer, ...Object.values(billBalancesFormer ?? {})].map(({ billBalanceTotal }) => billBalanceTotal ?? 0);
