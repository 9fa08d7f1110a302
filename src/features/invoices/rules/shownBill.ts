import { getSortedByDate } from '@/data/comparison/sorting';
import type { Bill } from '@/data/records/bill';
import type { BillItem } from '@/data/records/billItem';

/**
 * Returns the values of a draft that administrators see before they issue, charge or delete it. The request is rejected
 * if the values have changed.
 */
export const getShownBill = ({ bill, billItems = [] }: { bill: Partial<Bill>; billItems?: BillItem[] }) => ({
  total: bill.amountWithUpcomingItems,
  card: bill.paymentMethod?.mask,
  lines: [...(bill.upcomingItems ?? []), ...getSortedByDate(billItems)].map(({ custom, grossAmount, type }) => ({
    custom,
    grossAmount,
    type,
  })),
});

export type ShownBill = ReturnType<typeof getShownBill>;
