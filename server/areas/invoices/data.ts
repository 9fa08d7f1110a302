import { roundSum } from '@/data/money/prices';
import type { Bill } from '@/data/records/bill';
import type { BillItem } from '@/data/records/billItem';
import type { Transaction } from '@/data/records/transaction';
import { getUserRef } from '../../data/people';
import { createLocalDateGetter } from '../../data/sampleDates';
import { createRunningSubscriptionDates } from '../../data/subscriptions';
import type { PendingCorrections } from '../../money/billedSales';
import { formatInvoiceNumber, type StoredBill, type StoredBillItem } from '../../money/invoices';
import { createCustomLine } from './lines';

interface InvoicesData {
  bills: StoredBill[];
  billItems: StoredBillItem[];
  /** Pending corrections of issued invoices. */
  pendingCorrections: PendingCorrections;
}
declare module '../../data/data' {
  interface Data extends InvoicesData {}
}

type SampleLine = [description: string, amount: number, quantity?: number];

const ben = { membershipRef: '3' };
const felix = { membershipRef: '9' };
const brightside = { companyRef: 'brightside' };

/** Invoices of members and a company. Upcoming charges for their plans are added with the subscriptions. */
export function createData(): InvoicesData {
  const at = createLocalDateGetter('Europe/Berlin');
  const tax = { taxRate: 19, taxIsInclusive: true };
  const bills: Bill[] = [];
  const billItems: BillItem[] = [];

  const write = (number: number, payer: Partial<Bill>, days: number, lines: SampleLine[], state: Partial<Bill>) => {
    const id = `bill-${bills.length + 1}`;
    const createDate = at(days, 8);
    const items = lines.map(([description, amount, quantity = 1], index) => ({
      ...createCustomLine({ description, amount, quantity, ...tax }, 'EUR'),
      id: `${id}-item-${index + 1}`,
      billRef: id,
      organizationRef: 'harbor-pier',
      createDate: at(days, 8, index),
      userCreatedBy: { id: getUserRef('anna') },
    }));
    billItems.push(...items);
    const amount = roundSum(items.reduce((total, item) => total + item.grossAmount, 0));
    bills.push({
      id,
      title: formatInvoiceNumber(number),
      organizationRef: 'harbor-pier',
      currencyCode: 'EUR',
      amount,
      amountWithUpcomingItems: amount,
      upcomingItems: [],
      createDate,
      timezoneId: 'Europe/Berlin',
      ...payer,
      ...state,
    });
  };

  const issuedAt = (days: number, state: Partial<Bill> = {}): Partial<Bill> => ({
    finalizeDate: at(days, 8),
    ...state,
  });
  const pay = (status: string, gateway: string, amount: number, label?: string): Partial<Bill> => ({
    paymentType: label ? `PAYMENT_TYPE_${gateway}_CARD` : `PAYMENT_TYPE_${gateway}`,
    transaction: {
      money: { status, amount, currencyCode: 'EUR', paymentType: `${gateway}_PAYMENT_TYPE`, paymentMethodLabel: label },
    } as Transaction,
  });

  write(
    41,
    ben,
    -36,
    [
      ['Locker, three months', 42],
      ['Prints', 0.35, 288],
    ],
    issuedAt(-6),
  );
  write(
    42,
    brightside,
    -36,
    [
      ['Team, the month before', 580],
      ['Coffee for the summer party', 1.9, 48],
    ],
    issuedAt(-6),
  );
  write(43, { membershipRef: '1' }, -36, [['Guest Wi-Fi for a workshop', 19.9]], issuedAt(-6));
  write(44, felix, -30, [['Bench in the workshop', 45, 2]], issuedAt(-5, { autoChargeFailed: true }));

  write(31, ben, -66, [['Flex', 120]], issuedAt(-36, pay('APPROVED', 'STRIPE', 120, 'Visa •••• 4242')));
  write(
    21,
    ben,
    -96,
    [
      ['Flex', 120],
      ['A key that turned up again', 25],
    ],
    issuedAt(-66, { voidDate: at(-65, 10) }),
  );
  write(32, brightside, -66, [['Team', 580]], issuedAt(-36, pay('APPROVED', 'EXTERNAL', 580)));
  write(22, brightside, -96, [['Photo studio, a day', 240]], issuedAt(-66, pay('PROCESSING', 'STRIPE', 240)));
  write(12, brightside, -126, [['Signs at the door', 88.5]], issuedAt(-96, pay('APPROVED', 'PAYPAL', 88.5)));

  write(
    45,
    brightside,
    -2,
    [
      ['Repair of the glass door', 310],
      ['Cleaning after hours', 35, 3],
    ],
    {},
  );
  write(46, brightside, -16, [['Extra chairs', 6, 12]], {
    isActive: true,
    endDate: createRunningSubscriptionDates().planIntervalDateEnd,
  });
  return { bills, billItems, pendingCorrections: new Map() };
}
