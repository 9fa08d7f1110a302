import { defineMessages, type IntlShape, type MessageDescriptor } from 'react-intl';
import type { TransactionMoney, TransactionMoneyType } from '@/data/records/transactionMoney';
import { getTransactionMoneyStatusWithAmountTranslation } from './getTransactionMoneyStatusWithAmountTranslation';

/*
 * What the histories and details of money say beside what it was for.
 */

type Transaction = Pick<TransactionMoney, 'paymentType' | 'type'> & Partial<TransactionMoney>;

const outside = ['BANK_TRANSFER_PAYMENT_TYPE', 'EXTERNAL_PAYMENT_TYPE'];
const gateways = [
  'FLOW_PAYMENT_TYPE',
  'FONDY_PAYMENT_TYPE',
  'PAYBOX_PAYMENT_TYPE',
  'PAYSTACK_PAYMENT_TYPE',
  'STRIPE_PAYMENT_TYPE',
  'TAP_PAYMENT_TYPE',
  'WAYFORPAY_PAYMENT_TYPE',
];
const namedGateways = ['KAKAOPAY_PAYMENT_TYPE', 'MERCADOPAGO_PAYMENT_TYPE', 'PAYPAL_PAYMENT_TYPE'];

/** Whether a gateway took the money, whatever it was paid with there. */
export const isTransactionMoneyPaymentTypeCard = (paymentType: string | undefined) =>
  [...gateways, ...namedGateways].includes(paymentType ?? '');

export function getTransactionMoneyPaymentTypeTranslated(intl: IntlShape, { paymentType }: Transaction): string {
  if (outside.includes(paymentType)) return intl.formatMessage({ defaultMessage: 'External' });
  if (gateways.includes(paymentType)) return intl.formatMessage({ defaultMessage: 'Payment Gateway' });
  switch (paymentType) {
    case 'KAKAOPAY_PAYMENT_TYPE':
      return intl.formatMessage({ defaultMessage: 'KakaoPay' });
    case 'MERCADOPAGO_PAYMENT_TYPE':
      return 'Mercado Pago';
    case 'PAYPAL_PAYMENT_TYPE':
      return 'PayPal';
    default:
      return intl.formatMessage({
        id: 'utils-transactions-money-transaction-payment-type-unsupported',
        defaultMessage: 'Type of payment not supported',
      });
  }
}

const paidOutside: TransactionMoneyType[] = [
  'BOOKING_PAYMENT_CASH',
  'INVOICE_PAYMENT_BANK_TRANSFER',
  'TRANSACTION_MONEY_TYPE_DESK_BOOKING_EXTERNAL',
];

const knownStatuses: (string | undefined)[] = ['APPROVED', 'CANCELED', 'FAILED', 'PENDING', 'PROCESSING'];

/** How far a payment has come. What was paid outside of the app has no state worth a word, unless it was taken back. */
export function getTransactionMoneyStatus(intl: IntlShape, transaction: Transaction): string | undefined {
  const { paymentType, refund, status, type } = transaction;
  const isCanceled = status === 'CANCELED' && paidOutside.includes(type);
  if (!refund && !isCanceled && !isTransactionMoneyPaymentTypeCard(paymentType)) return undefined;

  if (type === 'TRANSACTION_MONEY_TYPE_REFUND') return intl.formatMessage({ defaultMessage: 'Initiated' });
  if (refund) return intl.formatMessage({ defaultMessage: 'Refund Initiated' });
  return knownStatuses.includes(status) ? getTransactionMoneyStatusWithAmountTranslation({ intl, status }) : undefined;
}

/** "Visa 4242", or what kind of payment it was. */
export const getTransactionMoneyMethod = (intl: IntlShape, transaction: Transaction): string =>
  transaction.paymentMethodLabel ?? getTransactionMoneyPaymentTypeTranslated(intl, transaction);

const notes = defineMessages({
  booking: { defaultMessage: 'This booking was created and marked as paid externally by {userName}.' },
  invoice: { defaultMessage: 'This invoice was marked as paid externally by {userName}.' },
  payment: { defaultMessage: 'This payment was started by {userName}.' },
});

const creatorNotes: Record<TransactionMoneyType, MessageDescriptor | undefined> = {
  BOOKING_PAYMENT_CARD: notes.payment,
  BOOKING_PAYMENT_CASH: notes.booking,
  INVOICE_PAYMENT_BANK_TRANSFER: notes.invoice,
  INVOICE_PAYMENT_CARD: notes.payment,
  TRANSACTION_MONEY_TYPE_CREDITS_PURCHASE_CARD: notes.payment,
  TRANSACTION_MONEY_TYPE_DESK_BOOKING_CARD: notes.payment,
  TRANSACTION_MONEY_TYPE_DESK_BOOKING_EXTERNAL: notes.booking,
  TRANSACTION_MONEY_TYPE_EVENT_USER_CARD: notes.payment,
  TRANSACTION_MONEY_TYPE_PLAN_PURCHASE_CARD: notes.payment,
  TRANSACTION_MONEY_TYPE_REFUND: undefined,
  TRANSACTION_MONEY_TYPE_SERVICE_APPLICATION_CARD: notes.payment,
};

/** Who did it. */
export const getTransactionMoneyNote = ({ type }: Transaction): MessageDescriptor | undefined => creatorNotes[type];
