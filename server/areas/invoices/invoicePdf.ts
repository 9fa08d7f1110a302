import type { IntlShape } from 'react-intl';
import { addDays } from '@/data/helpers/dates';
import { getSumRounded } from '@/data/helpers/prices';
import { getDateObjectFromInTimezone, getDateStartInTimezone } from '@/data/helpers/timeZones';
import type { Bill } from '@/data/records/bill';
import type { BillItemUpcoming } from '@/data/records/billItem';
import type { Organization } from '@/data/records/organization';
import { getBillItemTypeTranslated } from '@/features/invoices/rules/billItemTexts';
import { isBillPayable } from '@/features/invoices/rules/billStates';
import { formatAmount } from '@/features/invoices/rules/formatAmount';
import { type Asking, findOrganization } from '../../access';
import type { KeptBill } from '../../money/invoices';
import { findPayer } from '../../money/invoices';
import {
  describeParties,
  describePayer,
  describeTax,
  formatDay,
  loadPaperFormatter,
  splitLines,
} from '../../money/papers';
import { Pdf } from '../../pdf';
import { presentBillWithItems } from './present';

/** An invoice on paper: who bills whom for what, with the tax, and how and until when to pay. */
export async function writeInvoicePdf(asking: Asking, bill: KeptBill, locale: string | undefined) {
  const intl = await loadPaperFormatter(locale);
  const organization = findOrganization(asking, bill.organizationRef);
  const { altAmount, altCurrencyCode, amountWithUpcomingItems: amount, currencyCode } = bill;
  const payerLines = bill.payerLines ?? describePayer(asking.data, findPayer(asking.data, bill));
  const items = [...bill.upcomingItems, ...presentBillWithItems(asking, bill).billItems];
  const sumUp = (name: 'altTaxAmount' | 'taxAmount') =>
    getSumRounded(items.reduce((sum, item) => sum + (item[name] ?? 0), 0));

  return new Pdf([
    ...describeParties(intl, organization, payerLines),
    bill.title,
    ...describeDates(bill, intl, organization),
    '',
    ...items.map((item) => describeItem(item, intl, organization)),
    '',
    formatAmount({ altAmount, altCurrencyCode, amount, currencyCode, intl }),
    ...describeTax(intl, sumUp('taxAmount'), (taxAmount) =>
      formatAmount({ altAmount: sumUp('altTaxAmount'), altCurrencyCode, amount: taxAmount, currencyCode, intl }),
    ),
    '',
    ...(organization.bankDetails
      ? [`${intl.formatMessage({ defaultMessage: 'Bank Account' })}:`, ...splitLines(organization.bankDetails)]
      : []),
  ]);
}

/** When an invoice was issued, and until when it is to be paid. */
function describeDates(bill: Bill, intl: IntlShape, { billDueDays, timezoneId }: Organization): string[] {
  if (!bill.finalizeDate) return [];
  const write = (label: string, days: number) => {
    const dateObject = addDays(getDateObjectFromInTimezone({ date: bill.finalizeDate ?? '', timezoneId }), days);
    return `${label}: ${formatDay(intl, getDateStartInTimezone({ dateObject, timezoneId }), timezoneId)}`;
  };
  return [
    write(intl.formatMessage({ defaultMessage: 'Issue Date' }), 0),
    ...(billDueDays !== undefined && isBillPayable(bill)
      ? [write(intl.formatMessage({ defaultMessage: 'Payment Due' }), billDueDays)]
      : []),
  ];
}

function describeItem(item: BillItemUpcoming, intl: IntlShape, { timezoneId }: Organization): string {
  const { altCurrencyCode, altGrossAmount: altAmount, currencyCode, custom, grossAmount: amount } = item;
  const { quantity = 1, unitAmount = 0 } = custom ?? {};
  const { startDate, endDate } = item.plan ?? item.planAddon ?? {};
  const booked = item.roomBooking?.startDate ?? item.deskBooking?.startDate ?? item.eventUser?.event?.startDate;
  const days = startDate ? [startDate, endDate] : [booked ?? item.createDate];
  return [
    getBillItemTypeTranslated({ billItem: item, intl }),
    days.flatMap((day) => (day ? formatDay(intl, day, timezoneId) : [])).join(' – '),
    quantity > 1 && `${quantity} x ${formatAmount({ amount: unitAmount, currencyCode, intl })}`,
    formatAmount({ altAmount, altCurrencyCode, amount, currencyCode, intl }),
  ]
    .filter(Boolean)
    .join('  ');
}
