import { useIntl } from 'react-intl';
import type { Bill } from '@/data/records/bill';
import type { UpcomingBillItem } from '@/data/records/billItem';
import { ButtonFullDynamicAndroid } from '@/ui/rows/ButtonFullDynamicAndroid';
import { getInvoiceItemDate } from '../rules/billItemDate';
import { getBillItemTypeTranslated, getCorrectionNotes, getQuantity } from '../rules/billItemTexts';
import { formatAmount } from '../rules/formatAmount';

interface ButtonBillItemProps {
  bill: Pick<Bill, 'timezoneId'>;
  billItem: UpcomingBillItem;
  /** Undefined for upcoming items, which the server will add when the invoice is issued. */
  onTap?: () => void;
}

/** Row with an invoice line. */
export function ButtonBillItem({ bill, billItem, onTap }: ButtonBillItemProps) {
  const intl = useIntl();
  const { altCurrencyCode, altGrossAmount: altAmount, currencyCode, grossAmount: amount } = billItem;
  const quantity = getQuantity(billItem);
  const unitAmount = billItem.custom?.unitAmount ?? billItem.unitAmount;
  const several =
    quantity > 1 &&
    unitAmount !== undefined &&
    `${quantity} × ${formatAmount({ amount: unitAmount, currencyCode, intl })}`;
  return (
    <ButtonFullDynamicAndroid
      line1Text={getBillItemTypeTranslated({ billItem, intl })}
      line2Text={[several, ...getCorrectionNotes(intl, billItem)].filter(Boolean).join(' ∙ ')}
      line3Text={getInvoiceItemDate({ billItem, intl, timezoneId: bill.timezoneId })}
      value={formatAmount({ altAmount, altCurrencyCode, amount, currencyCode, intl })}
      isDisabled={!onTap}
      onTap={onTap}
    />
  );
}
