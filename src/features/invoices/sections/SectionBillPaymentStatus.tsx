import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import type { Bill } from '@/data/records/bill';
import { getPaymentMethod } from '@/features/payments/rules/getPaymentMethod';
import { getTransactionMoneyStatusWithAmountTranslation } from '@/features/payments/rules/getTransactionMoneyStatusWithAmountTranslation';
import { isTransactionMoneyPaymentTypeCard } from '@/features/payments/rules/moneyTransactions';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { getBillState } from '../rules/billStates';

/** Payment method and status of an invoice. Hidden until a payment is started. */
export function SectionBillPaymentStatus({ bill, children }: { bill: Bill; children?: ReactNode }) {
  const intl = useIntl();
  const { paymentType, transaction } = bill;
  if (getBillState(bill) !== 'paymentStarted' || bill.amountWithUpcomingItems <= 0) return null;
  const { paymentType: moneyType, status } = transaction?.money ?? {};
  return (
    <SectionGroup header={intl.formatMessage({ defaultMessage: 'Payment' })}>
      <ListItemLabelValue
        iconLeftNameAndroid="payment"
        label={intl.formatMessage({ defaultMessage: 'Method' })}
        value={getPaymentMethod({ intl, paymentType, transaction })}
      />
      {isTransactionMoneyPaymentTypeCard(moneyType) && (
        <ListItemLabelValue
          label={intl.formatMessage({ defaultMessage: 'Status' })}
          value={getTransactionMoneyStatusWithAmountTranslation({ intl, status })}
        />
      )}
      {children}
    </SectionGroup>
  );
}
