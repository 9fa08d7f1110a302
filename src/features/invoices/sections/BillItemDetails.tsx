import { useIntl } from 'react-intl';
import type { Bill } from '@/data/records/bill';
import type { BillItem } from '@/data/records/billItem';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { TitleValueLabel } from '@/ui/text/TitleValueLabel';
import { getBillItemTypeTranslated } from '../rules/billItemTexts';
import { formatAmount } from '../rules/formatAmount';
import { SectionBillItemOrigin } from './SectionBillItemOrigin';
import { SectionPurchasedItem } from './SectionPurchasedItem';

/** All details of an invoice line. */
export function BillItemDetails({ bill, billItem }: { bill: Bill; billItem: BillItem }) {
  const { altCurrencyCode, currencyCode, taxAmount } = billItem;
  const intl = useIntl();
  const format = (amount: number, altAmount: number | undefined) =>
    formatAmount({ altAmount, altCurrencyCode, amount, currencyCode, intl });

  return (
    <>
      <TitleValueLabel
        label={getBillItemTypeTranslated({ billItem, intl })}
        value={format(billItem.grossAmount, billItem.altGrossAmount)}
      />
      <SectionBillItemOrigin bill={bill} billItem={billItem}>
        {taxAmount !== undefined && taxAmount !== null && (
          <ListItemLabelValue
            label={intl.formatMessage({ defaultMessage: 'Tax (incl.)' })}
            value={format(taxAmount, billItem.altTaxAmount)}
          />
        )}
      </SectionBillItemOrigin>
      <SectionPurchasedItem item={billItem} timezoneId={bill.timezoneId} />
    </>
  );
}
