import { roundSum } from '@/data/money/prices';
import type { Bill } from '@/data/records/bill';
import { formatAmount } from './formatAmount';

type BillTotal = Pick<Bill, 'altAmount' | 'altCurrencyCode' | 'amountWithUpcomingItems' | 'currencyCode'>;
type AmountFormatter = Parameters<typeof formatAmount>[0]['intl'];

/** What an invoice comes to. */
export const formatTotal = (intl: AmountFormatter, { amountWithUpcomingItems: amount, ...bill }: BillTotal): string =>
  formatAmount({ ...bill, amount, intl });

/** How much less an invoice comes to than the one whose place it took. */
export const formatDecrease = (
  intl: AmountFormatter,
  bill: BillTotal,
  before: Pick<BillTotal, 'altAmount' | 'amountWithUpcomingItems'>,
) =>
  formatTotal(intl, {
    ...bill,
    altAmount: roundSum((before.altAmount ?? 0) - (bill.altAmount ?? 0)),
    amountWithUpcomingItems: roundSum(before.amountWithUpcomingItems - bill.amountWithUpcomingItems),
  });

/** What an invoice gives back. */
export const formatRefund = (intl: AmountFormatter, bill: BillTotal) =>
  formatDecrease(intl, bill, { amountWithUpcomingItems: 0 });
