import type { IntlShape } from 'react-intl';
import type { Bill } from '@/data/records/bill';
import { getTransactionMoneyStatusWithAmountTranslation } from '@/features/payments/rules/getTransactionMoneyStatusWithAmountTranslation';
import { formatRefund, formatTotal } from './billAmounts';

/** "payment" stands for one that was begun, however it ended: its transaction tells. */
export type BillState = 'draft' | 'voided' | 'payment' | 'unpaid';

/** An invoice has no status of its own: what happened to it tells how it stands. */
export function getBillState({ finalizeDate, transaction, voidDate }: Bill): BillState {
  if (!finalizeDate) return 'draft';
  if (voidDate) return 'voided';
  return transaction ? 'payment' : 'unpaid';
}

/** There is something to pay, and nobody has begun to. */
export const isBillPayable = (bill: Bill) => getBillState(bill) === 'unpaid' && bill.amountWithUpcomingItems > 0;

/** It gives back what its payer has paid too much. */
export const isBillRefund = ({ amountWithUpcomingItems, finalizeDate }: Bill) =>
  Boolean(finalizeDate) && amountWithUpcomingItems < 0;

function getRefundStatus({ bill, intl }: { bill: Bill; intl: IntlShape }): string {
  const amount = formatRefund(intl, bill);
  return bill.transaction?.money?.status === 'APPROVED'
    ? intl.formatMessage({ defaultMessage: 'Refunded {amount}' }, { amount })
    : intl.formatMessage({ defaultMessage: 'Refund due {amount}' }, { amount });
}

/** How an invoice stands, with its total, for a row in a list. */
export function getBillStatusTranslated({ bill, intl }: { bill: Bill; intl: IntlShape }): string {
  if (isBillRefund(bill) && !bill.voidDate) return getRefundStatus({ bill, intl });
  const amount = formatTotal(intl, bill);
  switch (getBillState(bill)) {
    case 'draft':
      return intl.formatMessage(
        { defaultMessage: 'Draft {amount}' },
        { amount: formatTotal(intl, { ...bill, altCurrencyCode: undefined }) },
      );
    case 'voided':
      return intl.formatMessage({ defaultMessage: 'Voided {amount}' }, { amount });
    case 'payment':
      return getTransactionMoneyStatusWithAmountTranslation({ amount, intl, status: bill.transaction?.money?.status });
    case 'unpaid':
      if (!isBillPayable(bill)) return amount;
      return intl.formatMessage(
        { id: 'utils-transaction-status-unpaid-with-amount', defaultMessage: 'Unpaid {amount}' },
        { amount },
      );
  }
}
