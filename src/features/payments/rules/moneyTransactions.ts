import { defineMessages, type IntlShape, type MessageDescriptor } from 'react-intl';
import { paymentTypeIsNotSaved } from '@/data/money/paymentTypes';
import { PAYMENT_TYPE_EXTERNAL, PAYMENT_TYPE_FLOW } from '@/data/records/paymentType';
import type { TransactionMoney, TransactionMoneyType } from '@/data/records/transactionMoney';
import { getPaymentMethod } from './getPaymentMethod';
import { getTransactionMoneyStatusWithAmountTranslation } from './getTransactionMoneyStatusWithAmountTranslation';
import { getCreditsLabel, getDeskLabel, getEventTicketLabel, getProductLabel, getRoomLabel } from './soldLabels';

/* Labels, payment methods and statuses of money transactions, for their histories and details. */

type MoneyTransactionFields = Pick<TransactionMoney, 'paymentType' | 'type'> & Partial<TransactionMoney>;

/**
 * Converts the payment type of a transaction to that of a purchase: "STRIPE_PAYMENT_TYPE" becomes
 * "PAYMENT_TYPE_STRIPE".
 */
function toPurchasePaymentType(paymentType = ''): string {
  if (paymentType === 'BANK_TRANSFER_PAYMENT_TYPE') return PAYMENT_TYPE_EXTERNAL;
  const [, name] = /^(.+)_PAYMENT_TYPE$/.exec(paymentType) ?? [];
  return `PAYMENT_TYPE_${name}`;
}

/** Whether the payment was made at a gateway, with any method. */
export function isTransactionMoneyPaymentTypeCard(paymentType: string | undefined): boolean {
  const type = toPurchasePaymentType(paymentType);
  // Flow is no longer supported, but there may be old transactions.
  return paymentTypeIsNotSaved(type) || type === PAYMENT_TYPE_FLOW;
}

export const getTransactionMoneyPaymentTypeTranslated = (
  intl: IntlShape,
  { paymentType }: MoneyTransactionFields,
): string => getPaymentMethod({ intl, paymentType: toPurchasePaymentType(paymentType) });

const typesPaidOutsideApp: TransactionMoneyType[] = [
  'BOOKING_PAYMENT_CASH',
  'INVOICE_PAYMENT_BANK_TRANSFER',
  'TRANSACTION_MONEY_TYPE_DESK_BOOKING_EXTERNAL',
];

const knownStatuses: (string | undefined)[] = ['APPROVED', 'CANCELED', 'FAILED', 'PENDING', 'PROCESSING'];

/** Returns the status of a payment. Undefined for payments outside the app, unless they were cancelled or refunded. */
export function getMoneyTransactionStatus(intl: IntlShape, transaction: MoneyTransactionFields): string | undefined {
  const { paymentType, refund, status, type } = transaction;
  const isCanceled = status === 'CANCELED' && typesPaidOutsideApp.includes(type);
  if (!refund && !isCanceled && !isTransactionMoneyPaymentTypeCard(paymentType)) return undefined;

  if (type === 'TRANSACTION_MONEY_TYPE_REFUND') return intl.formatMessage({ defaultMessage: 'Initiated' });
  if (refund) return intl.formatMessage({ defaultMessage: 'Refund Initiated' });
  return knownStatuses.includes(status) ? getTransactionMoneyStatusWithAmountTranslation({ intl, status }) : undefined;
}

/** Returns the payment method, such as "Visa 4242", or else the payment type. */
export const getMoneyTransactionMethod = (intl: IntlShape, transaction: MoneyTransactionFields): string =>
  transaction.paymentMethodLabel ?? getTransactionMoneyPaymentTypeTranslated(intl, transaction);

type GetLabel = (intl: IntlShape, transaction: Partial<TransactionMoney>) => string;

const getInvoiceLabel: GetLabel = (intl, { invoice }) =>
  invoice?.title
    ? intl.formatMessage({ defaultMessage: 'Invoice {title}' }, { title: invoice.title })
    : intl.formatMessage({ defaultMessage: 'Invoice' });

const getPlanLabel: GetLabel = (intl, { plan }) =>
  plan?.title
    ? intl.formatMessage({ defaultMessage: '{planTitle} Subscription' }, { planTitle: plan.title })
    : intl.formatMessage({ defaultMessage: 'Subscription' });

const getRefundLabel: GetLabel = (intl) => intl.formatMessage({ defaultMessage: 'Refund' });

const createdByTexts = defineMessages({
  booking: { defaultMessage: 'This booking was created and marked as paid externally by {userName}.' },
  invoice: { defaultMessage: 'This invoice was marked as paid externally by {userName}.' },
  payment: { defaultMessage: 'This payment was started by {userName}.' },
});

interface TransactionTexts {
  getLabel: GetLabel;
  /** Text with the name of the user who has created the transaction. */
  creatorNote?: MessageDescriptor;
}

const textsByTransactionType: Record<TransactionMoneyType, TransactionTexts> = {
  BOOKING_PAYMENT_CARD: { getLabel: getRoomLabel, creatorNote: createdByTexts.payment },
  BOOKING_PAYMENT_CASH: { getLabel: getRoomLabel, creatorNote: createdByTexts.booking },
  INVOICE_PAYMENT_BANK_TRANSFER: { getLabel: getInvoiceLabel, creatorNote: createdByTexts.invoice },
  INVOICE_PAYMENT_CARD: { getLabel: getInvoiceLabel, creatorNote: createdByTexts.payment },
  TRANSACTION_MONEY_TYPE_CREDITS_PURCHASE_CARD: { getLabel: getCreditsLabel, creatorNote: createdByTexts.payment },
  TRANSACTION_MONEY_TYPE_DESK_BOOKING_CARD: { getLabel: getDeskLabel, creatorNote: createdByTexts.payment },
  TRANSACTION_MONEY_TYPE_DESK_BOOKING_EXTERNAL: { getLabel: getDeskLabel, creatorNote: createdByTexts.booking },
  TRANSACTION_MONEY_TYPE_EVENT_USER_CARD: { getLabel: getEventTicketLabel, creatorNote: createdByTexts.payment },
  TRANSACTION_MONEY_TYPE_PLAN_PURCHASE_CARD: { getLabel: getPlanLabel, creatorNote: createdByTexts.payment },
  TRANSACTION_MONEY_TYPE_REFUND: { getLabel: getRefundLabel },
  TRANSACTION_MONEY_TYPE_SERVICE_APPLICATION_CARD: { getLabel: getProductLabel, creatorNote: createdByTexts.payment },
};

/** Returns undefined for types that this version of the app doesn't support. */
const findTransactionTexts = (type: string | undefined): TransactionTexts | undefined =>
  Object.hasOwn(textsByTransactionType, type ?? '') ? textsByTransactionType[type as TransactionMoneyType] : undefined;

/** Returns the purpose of a payment, with the name of the purchased item if the transaction contains it. */
export const getTransactionMoneyTypeTranslation = ({
  intl,
  transaction = {},
}: {
  intl: IntlShape;
  transaction: Partial<TransactionMoney> | undefined;
}): string =>
  findTransactionTexts(transaction.type)?.getLabel(intl, transaction) ??
  intl.formatMessage({ id: 'utils-transactions-default-transaction', defaultMessage: 'Transaction' });

export const getMoneyTransactionNote = ({ type }: MoneyTransactionFields) => findTransactionTexts(type)?.creatorNote;
