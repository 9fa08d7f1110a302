import type { Payer } from '@/data/records/payer';

/** Returns the invoice balance of a payer in each currency. Debts are negative. */
export const getBillBalances = ({ billBalancesFormer, ...payer }: Payer): number[] =>
  [payer, ...Object.values(billBalancesFormer ?? {})].map(({ billBalanceTotal }) => billBalanceTotal ?? 0);
