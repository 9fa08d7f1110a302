import { getSumRounded } from '@/data/helpers/prices';
import type { Bill } from '@/data/records/bill';
import { formatAmount } from './formatAmount';

type Total = Pick<Bill, 'altAmount' | 'altCurrencyCode' | 'amountWithUpcomingItems' | 'currencyCode'>;
type Intl = Parameters<typeof formatAmount>[0]['intl'];

/** What an invoice comes to. */
export const formatTotal = (intl: Intl, { amountWithUpcomingItems: amount, ...bill }: Total): string =>
  formatAmount({ ...bill, amount, intl });

/** How much less an invoice comes to than the one whose place it took. */
export const formatDecrease = (intl: Intl, bill: Total, before: Pick<Total, 'altAmount' | 'amountWithUpcomingItems'>) =>
  formatTotal(intl, {
    ...bill,
    altAmount: getSumRounded((before.altAmount ?? 0) - (bill.altAmount ?? 0)),
    amountWithUpcomingItems: getSumRounded(before.amountWithUpcomingItems - bill.amountWithUpcomingItems),
  });

/** What an invoice gives back. */
export const formatRefund = (intl: Intl, bill: Total) => formatDecrease(intl, bill, { amountWithUpcomingItems: 0 });
