import { useIntl } from 'react-intl';
import type { Bill } from '@/data/records/bill';
import { TitleValueLabel } from '@/ui/text/TitleValueLabel';
import { formatAmount } from '../rules/formatAmount';

/** The number of an invoice, and what it comes to. */
export function BillTitle({ bill }: { bill: Bill }) {
  const intl = useIntl();
  const { altAmount, amountWithUpcomingItems: amount, currencyCode, finalizeDate, title } = bill;
  const altCurrencyCode = finalizeDate ? bill.altCurrencyCode : undefined;
  return (
    <TitleValueLabel label={title} value={formatAmount({ altAmount, altCurrencyCode, amount, currencyCode, intl })} />
  );
}
