import type { IntlShape } from 'react-intl';

/** Returns the status of a payment. For successful payments, it contains the amount if that is given. */
export function getTransactionMoneyStatusWithAmountTranslation({
  amount,
  intl,
  status,
}: {
  /** The formatted price. */
  amount?: string;
  intl: IntlShape;
  status: string | undefined;
}): string {
  switch (status) {
    case 'APPROVED':
      return amount === undefined
        ? intl.formatMessage({ id: 'utils-transaction-status-paid', defaultMessage: 'Paid' })
        : intl.formatMessage(
            { id: 'utils-transaction-status-paid-with-amount', defaultMessage: 'Paid {amount}' },
            { amount },
          );
    case 'CANCELED':
      return intl.formatMessage({ id: 'utils-transaction-status-canceled', defaultMessage: 'Canceled' });
    case 'FAILED':
      return intl.formatMessage({ id: 'utils-transaction-status-failed', defaultMessage: 'Failed' });
    case 'PENDING':
      return intl.formatMessage({ id: 'utils-transaction-status-pending', defaultMessage: 'Pending' });
    case 'PROCESSING':
      return intl.formatMessage({ defaultMessage: 'Processing' });
    default:
      return intl.formatMessage({
        id: 'utils-transaction-status-unsupported',
        defaultMessage: "Update the app. Your version of the app couldn't display the status.",
      });
  }
}
