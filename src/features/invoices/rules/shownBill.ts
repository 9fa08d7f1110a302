import { getSortedByDate } from '@/data/comparison/sorting';
import type { Bill } from '@/data/records/bill';
import type { BillItem } from '@/data/records/billItem';

/** What administrators see of a draft that they issue, charge or delete. */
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
