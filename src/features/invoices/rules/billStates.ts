import type { IntlShape } from 'react-intl';
import type { Bill } from '@/data/records/bill';
import { getTransactionMoneyStatusWithAmountTranslation } from '@/features/payments/rules/getTransactionMoneyStatusWithAmountTranslation';
import { formatRefund, formatTotal } from './billAmounts';

/** The transaction of a started payment has its status. */
export type BillState = 'draft' | 'voided' | 'paymentStarted' | 'unpaid';

/** Invoices have no status field, so the state depends on their dates and transaction. */
export function getBillState({ finalizeDate, transaction, voidDate }: Bill): BillState {
  if (!finalizeDate) return 'draft';
  if (voidDate) return 'voided';
  return transaction ? 'paymentStarted' : 'unpaid';
}

/** Whether an invoice can be paid: there is an amount due, and no payment was started. */
export const isBillPayable = (bill: Bill) => getBillState(bill) === 'unpaid' && bill.amountWithUpcomingItems > 0;

/** Whether an invoice refunds money to its payer. */
export const isBillRefund = ({ amountWithUpcomingItems, finalizeDate }: Bill) =>
  Boolean(finalizeDate) && amountWithUpcomingItems < 0;

function getRefundStatus({ bill, intl }: { bill: Bill; intl: IntlShape }): string {
  const amount = formatRefund(intl, bill);
  return bill.transaction?.money?.status === 'APPROVED'
    ? intl.formatMessage({ defaultMessage: 'Refunded {amount}' }, { amount })
    : intl.formatMessage({ defaultMessage: 'Refund due {amount}' }, { amount });
}

/** Returns the status of an invoice with its total, for a list. */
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
    case 'paymentStarted':
      return getTransactionMoneyStatusWithAmountTranslation({ amount, intl, status: bill.transaction?.money?.status });
    case 'unpaid':
      if (!isBillPayable(bill)) return amount;
      return intl.formatMessage(
        { id: 'utils-transaction-status-unpaid-with-amount', defaultMessage: 'Unpaid {amount}' },
        { amount },
      );
  }
}
