import { roundSum } from '@/data/money/prices';
import type { Bill } from '@/data/records/bill';
import { formatAmount } from './formatAmount';

type BillTotal = Pick<Bill, 'altAmount' | 'altCurrencyCode' | 'amountWithUpcomingItems' | 'currencyCode'>;
type AmountFormatter = Parameters<typeof formatAmount>[0]['intl'];

/** Formats the total of an invoice. */
export const formatTotal = (intl: AmountFormatter, { amountWithUpcomingItems: amount, ...bill }: BillTotal): string =>
  formatAmount({ ...bill, amount, intl });

/** Formats the amount by which an invoice is lower than the one that it has replaced. */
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

/** Formats the amount that an invoice refunds. */
export const formatRefund = (intl: AmountFormatter, bill: BillTotal) =>
  formatDecrease(intl, bill, { amountWithUpcomingItems: 0 });
