import type { Bill } from '@/data/records/bill';
import type { BillItem } from '@/data/records/billItem';
import { createClock } from '../../data/clock';

interface InvoicesData {
  bills: Bill[];
  billItems: BillItem[];
}
declare module '../../data/data' {
  interface Data extends InvoicesData {}
}

export function createData(): InvoicesData {
  const at = createClock('Europe/Berlin');
  const issue = (id: string, title: string, amount: number, payer: Partial<Bill>): Bill => ({
    id,
    title,
    organizationRef: 'harbor-pier',
    currencyCode: 'EUR',
    amount,
    amountWithUpcomingItems: amount,
    upcomingItems: [],
    createDate: at(-46),
    finalizeDate: at(-6, 8),
    timezoneId: 'Europe/Berlin',
    ...payer,
  });
  const bills = [
    issue('bill-1', 'Invoice 2041', 142.8, { membershipRef: '3' }),
    issue('bill-2', 'Invoice 2042', 690.2, { companyRef: 'brightside' }),
    issue('bill-3', 'Invoice 2043', 19.9, { membershipRef: '1' }),
  ];
  return { bills, billItems: [] };
}
