import type { IntlShape } from 'react-intl';
import { formatDate, getDateTimeConfig } from '@/data/dates/dateFormats';
import type { Bill } from '@/data/records/bill';
import type { Payer } from '@/data/records/payer';
import type { Subscription } from '@/data/records/subscription';
import { formatRate } from '@/data/texts/numbers';

/* Notes on a draft invoice: when it will be issued, in which currency, and how it will be paid. */

interface BillNoteOptions {
  bill: Bill;
  intl: IntlShape;
}

interface PayerBillNoteOptions extends BillNoteOptions {
  payer: (Payer & Subscription) | undefined;
}

const formatBillEndDate = ({ bill: { endDate, timezoneId }, intl }: BillNoteOptions) =>
  endDate ? formatDate(intl, endDate, getDateTimeConfig(timezoneId)) : '';

/** Returns a note for an invoice that charges a subscription before it starts. */
export function getPrepaidNote({ bill, intl, payer }: PayerBillNoteOptions): string | undefined {
  const { billAutoFinalize, planDateStart, planTimezoneId } = payer ?? {};
  if (!bill.isPrepaid || !billAutoFinalize || !planDateStart) return undefined;
  return intl.formatMessage(
    { defaultMessage: 'This invoice will be issued on {date} when the subscription starts.' },
    { date: formatDate(intl, planDateStart, getDateTimeConfig(planTimezoneId)) },
  );
}

/** Returns a note for a payer who is invoiced in another currency. */
export function getCurrencyNote({
  baseCurrencyCode,
  intl,
  payer,
}: Pick<PayerBillNoteOptions, 'intl' | 'payer'> & { baseCurrencyCode: string }): string | undefined {
  if (!payer?.altCurrency) return undefined;
  const { currencyCode, exchangeRate } = payer.altCurrency;
  return intl.formatMessage(
    {
      defaultMessage:
        'This invoice will be issued in {currencyCode}. The current exchange rate is {exchangeRate} {currencyCode}/{baseCurrencyCode}.',
    },
    { currencyCode, exchangeRate: formatRate(intl, exchangeRate), baseCurrencyCode },
  );
}

/** Invoices with a total of zero are not charged. */
const isAutoCharged = ({ amountWithUpcomingItems, isAutoChargeAvailable }: Bill) =>
  Boolean(isAutoChargeAvailable) && amountWithUpcomingItems > 0;

/** Returns a note for administrators on the invoice that collects the charges of the current period. */
export function getActiveBillNote({ bill, intl }: BillNoteOptions): string | undefined {
  if (!bill.isActive) return undefined;
  const date = formatBillEndDate({ bill, intl });
  if (bill.isAutoFinalizeEnabled) {
    if (!isAutoCharged(bill))
      return intl.formatMessage(
        {
          defaultMessage: 'This invoice is active. It will be issued on {date} once the active invoicing period ends.',
        },
        { date },
      );
    return bill.companyRef
      ? intl.formatMessage(
          {
            defaultMessage:
              'This invoice is active. The company will be charged on {date} once the active invoicing period ends.',
          },
          { date },
        )
      : intl.formatMessage(
          {
            defaultMessage:
              'This invoice is active. The member will be charged on {date} once the active invoicing period ends.',
          },
          { date },
        );
  }
  if (!isAutoCharged(bill))
    return intl.formatMessage(
      { defaultMessage: 'This invoice is active. You can issue it once the active invoicing period ends on {date}.' },
      { date },
    );
  return bill.companyRef
    ? intl.formatMessage(
        {
          defaultMessage:
            'This invoice is active. You can charge the company once the active invoicing period ends on {date}.',
        },
        { date },
      )
    : intl.formatMessage(
        {
          defaultMessage:
            'This invoice is active. You can charge the member once the active invoicing period ends on {date}.',
        },
        { date },
      );
}

/** Returns a note for the payer of a draft. The date is only known for invoices that are issued automatically. */
export function getDraftNoteForPayer({ bill, intl }: BillNoteOptions): string {
  const date = bill.isActive && bill.isAutoFinalizeEnabled && formatBillEndDate({ bill, intl });
  const card = bill.paymentMethod?.label;
  if (isAutoCharged(bill))
    return date
      ? intl.formatMessage(
          { defaultMessage: 'Your {card} will be charged on {date} when the invoice is issued.' },
          { card, date },
        )
      : intl.formatMessage({ defaultMessage: 'Your {card} will be charged when the invoice is issued.' }, { card });
  return date
    ? intl.formatMessage({ defaultMessage: 'You will be notified on {date} when the invoice is issued.' }, { date })
    : intl.formatMessage({ defaultMessage: 'You will be notified when the invoice is issued.' });
}
