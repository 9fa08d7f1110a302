import { useIntl } from 'react-intl';
import type { Bill } from '@/data/records/bill';
import { TitleValueLabel } from '@/ui/text/TitleValueLabel';
import { formatTotal } from '../rules/billAmounts';

/** Number and total of an invoice. */
export function BillTitle({ bill }: { bill: Bill }) {
  const intl = useIntl();
  const altCurrencyCode = bill.finalizeDate ? bill.altCurrencyCode : undefined;
  return <TitleValueLabel label={bill.title} value={formatTotal(intl, { ...bill, altCurrencyCode })} />;
}
