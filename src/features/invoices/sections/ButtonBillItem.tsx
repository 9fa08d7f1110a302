import { useIntl } from 'react-intl';
import type { Bill } from '@/data/records/bill';
import type { BillItemUpcoming } from '@/data/records/billItem';
import { ButtonFullDynamicAndroid } from '@/ui/rows/ButtonFullDynamicAndroid';
import { getInvoiceItemDate } from '../rules/billItemDate';
import { getBillItemTypeTranslated } from '../rules/billItemTexts';
import { formatAmount } from '../rules/formatAmount';

interface ButtonBillItemProps {
  bill: Bill;
  billItem: BillItemUpcoming;
  /** Absent for what the server has yet to put on the invoice. */
  onTap?: () => void;
}

/** A line of an invoice. */
export function ButtonBillItem({ bill, billItem, onTap }: ButtonBillItemProps) {
  const intl = useIntl();
  const { altCurrencyCode, altGrossAmount: altAmount, currencyCode, custom, grossAmount: amount } = billItem;
  const several =
    custom && custom.quantity > 1
      ? `${custom.quantity} × ${formatAmount({ amount: custom.unitAmount, currencyCode, intl })}`
      : undefined;
  return (
    <ButtonFullDynamicAndroid
      line1Text={getBillItemTypeTranslated({ billItem, intl })}
      line2Text={several}
      line3Text={getInvoiceItemDate({ billItem, intl, timezoneId: bill.timezoneId })}
      value={formatAmount({ altAmount, altCurrencyCode, amount, currencyCode, intl })}
      isDisabled={!onTap}
      onTap={onTap}
    />
  );
}
