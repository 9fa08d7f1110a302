import type { IntlShape } from 'react-intl';
import type { Transaction } from '@/data/records/transaction';
import type { TransactionMoney } from '@/data/records/transactionMoney';
import { formatCredits } from './prices';

export function transactionMoneyStatusIsPending(transaction: Transaction | undefined): boolean {
  const status = transaction?.money?.status;
  return status === 'PENDING' || status === 'PROCESSING';
}

/** What the money was for: with the name of that thing, where the transaction tells it. */
export function getTransactionMoneyTypeTranslation({
  intl,
  transaction,
}: {
  intl: IntlShape;
  transaction: Partial<TransactionMoney> | undefined;
}): string {
  switch (transaction?.type) {
    case 'BOOKING_PAYMENT_CARD':
    case 'BOOKING_PAYMENT_CASH': {
      const room = transaction.roomBooking?.room?.title;
      return room
        ? intl.formatMessage({ defaultMessage: 'Booking {room}' }, { room })
        : intl.formatMessage({ defaultMessage: 'Booking' });
    }
    case 'TRANSACTION_MONEY_TYPE_DESK_BOOKING_CARD':
    case 'TRANSACTION_MONEY_TYPE_DESK_BOOKING_EXTERNAL': {
      const desk = transaction.deskBooking?.desk?.title;
      return desk
        ? intl.formatMessage({ defaultMessage: 'Booking {desk}' }, { desk })
        : intl.formatMessage({ defaultMessage: 'Booking' });
    }
    case 'INVOICE_PAYMENT_BANK_TRANSFER':
    case 'INVOICE_PAYMENT_CARD': {
      const title = transaction.invoice?.title;
      return title
        ? intl.formatMessage({ defaultMessage: 'Invoice {title}' }, { title })
        : intl.formatMessage({ defaultMessage: 'Invoice' });
    }
    case 'TRANSACTION_MONEY_TYPE_CREDITS_PURCHASE_CARD':
      return transaction.creditOption
        ? intl.formatMessage(
            { defaultMessage: 'Credits ({amount})' },
            { amount: formatCredits(transaction.creditOption.amount) },
          )
        : intl.formatMessage({ defaultMessage: 'Credits' });
    case 'TRANSACTION_MONEY_TYPE_PLAN_PURCHASE_CARD': {
      const planTitle = transaction.plan?.title;
      return planTitle
        ? intl.formatMessage({ defaultMessage: '{planTitle} Subscription' }, { planTitle })
        : intl.formatMessage({ defaultMessage: 'Subscription' });
    }
    case 'TRANSACTION_MONEY_TYPE_EVENT_USER_CARD': {
      const eventTitle = transaction.eventUser?.event?.title;
      return eventTitle
        ? intl.formatMessage({ defaultMessage: '{eventTitle} Ticket' }, { eventTitle })
        : intl.formatMessage({ defaultMessage: 'Tickets' });
    }
    case 'TRANSACTION_MONEY_TYPE_SERVICE_APPLICATION_CARD': {
      const { product, productOption } = transaction.order ?? {};
      if (!product?.title) return intl.formatMessage({ defaultMessage: 'Product' });
      return productOption?.title ? `${product.title} (${productOption.title})` : product.title;
    }
    case 'TRANSACTION_MONEY_TYPE_REFUND':
      return intl.formatMessage({ defaultMessage: 'Refund' });
    default:
      return intl.formatMessage({ id: 'utils-transactions-default-transaction', defaultMessage: 'Transaction' });
  }
}
