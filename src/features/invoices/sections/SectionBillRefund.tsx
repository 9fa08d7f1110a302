import { useIntl } from 'react-intl';
import type { Bill } from '@/data/records/bill';
import { getPaymentMethod } from '@/features/payments/rules/getPaymentMethod';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { getBillStatusTranslated, isBillRefund } from '../rules/billStates';

/** Shows how the payer gets the refund of an invoice, or that it is still due. */
export function SectionBillRefund({ bill }: { bill: Bill }) {
  const intl = useIntl();
  const { paymentType, transaction, voidDate } = bill;
  if (!isBillRefund(bill) || voidDate) return null;
  return (
    <SectionGroup header={intl.formatMessage({ defaultMessage: 'Refund' })}>
      {transaction ? (
        <ListItemLabelValue
          iconLeftNameAndroid="payment"
          label={intl.formatMessage({ defaultMessage: 'Method' })}
          value={getPaymentMethod({ intl, paymentType, transaction })}
        />
      ) : (
        <ListItemLabelValue
          label={intl.formatMessage({ defaultMessage: 'Status' })}
          value={getBillStatusTranslated({ bill, intl })}
        />
      )}
    </SectionGroup>
  );
}
