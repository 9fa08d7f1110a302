import type { IntlShape } from 'react-intl';
import { getLastWholeDay } from '@/data/dates/timeZones';
import type { Bill } from '@/data/records/bill';
import type { UpcomingBillItem } from '@/data/records/billItem';
import { formatPercent } from '@/data/texts/numbers';
import {
  getBillItemTypeTranslated,
  getCorrectionNotes,
  getCorrectionText,
  getQuantity,
} from '@/features/invoices/rules/billItemTexts';
import { getBillStatusTranslated, isBillPayable } from '@/features/invoices/rules/billStates';
import { getTaxTable } from '@/features/invoices/rules/billTaxes';
import { formatAmount } from '@/features/invoices/rules/formatAmount';
import type { RequestContext } from '../../access';
import type { StoredBill } from '../../money/invoices';
import { createPayerSection, formatDay, loadPdfIntl } from '../../money/pdfTexts';
import type { PdfContent } from '../../pdf';
import { createInvoiceTexts } from './invoiceTexts';
import { serializeBillItems, serializeCorrections, serializeUpcomingItems } from './serialize';

/** Content of an invoice as PDF: seller, payer, items, taxes and payment details. */
export async function createInvoicePdfContent(
  context: RequestContext,
  bill: StoredBill,
  locale: string | undefined,
): Promise<PdfContent> {
  const intl = await loadPdfIntl(locale);
  const { bankLines, dueDay, payerLines, sellerLines } = bill.wording ?? createInvoiceTexts(context.data, bill);
  const { altAmount, altCurrencyCode, amountWithUpcomingItems: amount, currencyCode, timezoneId } = bill;
  const items = [...serializeUpcomingItems(bill), ...serializeBillItems(context, bill)];
  const taxes = getTaxTable(intl, items);
  const isTaxed = taxes.rows.length > 0;
  const isPayable = isBillPayable(bill);
  const { corrected } = serializeCorrections(context, bill);
  const dates = [
    { label: intl.formatMessage({ defaultMessage: 'Issue Date' }), date: bill.finalizeDate },
    { label: intl.formatMessage({ defaultMessage: 'Payment Due' }), date: isPayable && dueDay, timeZone: 'UTC' },
    { label: intl.formatMessage({ id: 'report-voided', defaultMessage: 'Voided' }), date: bill.voidDate },
  ].flatMap(({ date, label, timeZone = timezoneId }) => (date ? `${label}: ${formatDay(intl, date, timeZone)}` : []));
  const title = intl.formatMessage({ defaultMessage: 'Invoice {title}' }, { title: bill.title });
  const total = formatAmount({ altAmount, altCurrencyCode, amount, currencyCode, intl });

  const describeItem = (item: UpcomingBillItem) => {
    return [
      [
        getBillItemTypeTranslated({ billItem: item, intl }),
        describeDays(intl, item, timezoneId),
        ...getCorrectionNotes(intl, item),
      ]
        .filter(Boolean)
        .join('\n'),
      intl.formatNumber(getQuantity(item)),
      formatAmount({ amount: item.unitAmount ?? item.amount ?? 0, currencyCode, intl }),
      ...(isTaxed ? [formatPercent(intl, item.taxRate ?? 0)] : []),
      formatAmount({ ...item, altAmount: item.altGrossAmount, amount: item.grossAmount, intl }),
    ];
  };

  return {
    title,
    locale: intl.locale,
    parts: [
      { rows: [[sellerLines.join('\n')]] },
      { rows: [[title, getBillStatusTranslated({ bill, intl })]], size: 16 },
      { rows: [[createPayerSection(intl, payerLines), dates.join('\n')]] },
      ...(corrected ? [{ rows: [[describeCorrection(intl, corrected).join('\n')]] }] : []),
      {
        head: [
          intl.formatMessage({ defaultMessage: 'Description' }),
          intl.formatMessage({ defaultMessage: 'Quantity' }),
          intl.formatMessage({ defaultMessage: 'Unit Price' }),
          ...(isTaxed ? [intl.formatMessage({ defaultMessage: 'Tax Rate' })] : []),
          intl.formatMessage({ id: 'report-amount', defaultMessage: 'Amount' }),
        ],
        rows: items.map(describeItem),
      },
      { rows: [[intl.formatMessage({ defaultMessage: 'Total' }), total]] },
      taxes,
      ...(isPayable && bankLines.length > 0
        ? [{ rows: [[`${intl.formatMessage({ defaultMessage: 'Bank Account' })}:\n${bankLines.join('\n')}`]] }]
        : []),
    ],
  };
}

/** Names the corrected invoice and, if it was replaced, the items that are no longer charged. */
const describeCorrection = (intl: IntlShape, { bill, changes }: NonNullable<Bill['corrected']>) => [
  getCorrectionText(intl, bill.title),
  ...changes.map((item) => {
    const amount = formatAmount({ ...item, altAmount: item.altGrossAmount, amount: item.grossAmount, intl });
    return `${getBillItemTypeTranslated({ billItem: item, intl })}: ${amount}`;
  }),
];

/** Formats the billed period or the days of a booking. For other items, formats the day on which they were added. */
function describeDays(intl: IntlShape, item: UpcomingBillItem, timezoneId: string | undefined) {
  const period = item.plan ?? item.planAddon;
  const { startDate, endDate } = period ?? item.roomBooking ?? item.deskBooking ?? item.eventUser?.event ?? {};
  const days = startDate
    ? [startDate, getLastWholeDay({ startDate, endDate, timezoneId }) ?? period?.endDate]
    : [item.createDate];
  return [...new Set(days.flatMap((day) => (day ? formatDay(intl, day, timezoneId) : [])))].join(' – ');
}
