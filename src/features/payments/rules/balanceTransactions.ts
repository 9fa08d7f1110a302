import { defineMessages, type IntlShape, type MessageDescriptor } from 'react-intl';
import type { TransactionCredits, TransactionCreditsType } from '@/data/records/transactionCredits';
import type { TransactionDayPasses, TransactionDayPassesType } from '@/data/records/transactionDayPasses';
import { formatUserName } from '@/data/texts/names';
import { getTransactionMoneyStatusWithAmountTranslation } from './getTransactionMoneyStatusWithAmountTranslation';
import { getDeskLabel, getEventTicketLabel, getProductLabel, getRoomLabel } from './soldLabels';

/* Labels and notes for transactions of credits and day passes, by their type. */

type BalanceTransaction = TransactionCredits | TransactionDayPasses;
type GetLabel = (intl: IntlShape, transaction: BalanceTransaction) => string;

interface TransactionTexts {
  getLabel: GetLabel;
  /** Text with the name of the user who has created the transaction. */
  creatorNote?: MessageDescriptor;
  /** Whether the amount is shown as a gain. */
  isIncoming?: boolean;
}

const separator = ' ∙ ';

/** Credits are refunded for cancelled bookings, and also for shortened ones. */
const getRoomRefundLabel: GetLabel = (intl, transaction) =>
  transaction.roomBooking && !transaction.roomBooking.deleteDate
    ? getRoomLabel(intl, transaction)
    : intl.formatMessage(transactionLabels.canceledBooking);

const createMessageLabelGetter =
  (...words: MessageDescriptor[]): GetLabel =>
  (intl) =>
    words.map((word) => intl.formatMessage(word)).join(separator);

const unpaidStatuses: BalanceTransaction['status'][] = ['CANCELED', 'FAILED', 'PENDING', 'PROCESSING'];

/** Whether a purchase is not paid, or not paid yet. Paid ones have different statuses on some servers. */
const isUnpaid = ({ status }: Pick<BalanceTransaction, 'status'>) => unpaidStatuses.includes(status);

const getPurchaseLabel: GetLabel = (intl, { status }) =>
  isUnpaid({ status })
    ? getTransactionMoneyStatusWithAmountTranslation({ intl, status })
    : intl.formatMessage(transactionLabels.purchased);

/** Returns the reason that the administrator has entered, or else the kind of change, followed by their name. */
const createAdministratorLabelGetter =
  (word: MessageDescriptor): GetLabel =>
  (intl, { description, userCreatedBy }) =>
    [
      description || intl.formatMessage(word),
      formatUserName(userCreatedBy) ?? intl.formatMessage({ defaultMessage: 'Administrator' }),
    ].join(separator);

const transactionLabels = defineMessages({
  added: { defaultMessage: 'Added' },
  canceledBooking: { defaultMessage: 'Canceled Booking' },
  canceledTickets: { defaultMessage: 'Canceled Tickets' },
  charged: { defaultMessage: 'Charged' },
  expired: { defaultMessage: 'Expired' },
  plan: { defaultMessage: 'Plan' },
  purchased: { defaultMessage: 'Purchased' },
  transaction: { id: 'utils-transactions-default-transaction', defaultMessage: 'Transaction' },
});

const createdByTexts = defineMessages({
  booking: { defaultMessage: 'This booking was created by {userName}.' },
  creditsCharged: { defaultMessage: 'Credits were charged by {userName}.' },
  creditsGiven: { defaultMessage: 'Credits were given by {userName}.' },
  dayPassesCharged: { defaultMessage: 'Day Passes were charged by {userName}.' },
  dayPassesGiven: { defaultMessage: 'Day Passes were given by {userName}.' },
  product: { defaultMessage: 'This product was purchased by {userName}.' },
  ticket: { defaultMessage: 'This ticket was purchased by {userName}.' },
});

const creditsChargedTexts = {
  getLabel: createAdministratorLabelGetter(transactionLabels.charged),
  creatorNote: createdByTexts.creditsCharged,
};
const creditsGivenTexts = {
  getLabel: createAdministratorLabelGetter(transactionLabels.added),
  creatorNote: createdByTexts.creditsGiven,
  isIncoming: true,
};
const renewalTexts = {
  getLabel: createMessageLabelGetter(transactionLabels.added, transactionLabels.plan),
  isIncoming: true,
};
const expirationTexts = { getLabel: createMessageLabelGetter(transactionLabels.expired, transactionLabels.plan) };
const deskBookingTexts = { getLabel: getDeskLabel, creatorNote: createdByTexts.booking };

const textsByTransactionType: Record<TransactionCreditsType | TransactionDayPassesType, TransactionTexts> = {
  TRANSACTION_CREDITS_TYPE_BOOKING: { getLabel: getRoomLabel, creatorNote: createdByTexts.booking },
  TRANSACTION_CREDITS_TYPE_BOOKING_REFUND: { getLabel: getRoomRefundLabel, isIncoming: true },
  TRANSACTION_CREDITS_TYPE_CHARGE_ADMIN_EXPIRING: creditsChargedTexts,
  TRANSACTION_CREDITS_TYPE_CHARGE_ADMIN_PERMANENT: creditsChargedTexts,
  TRANSACTION_CREDITS_TYPE_DESK_BOOKING: deskBookingTexts,
  TRANSACTION_CREDITS_TYPE_DESK_BOOKING_REFUND: {
    getLabel: createMessageLabelGetter(transactionLabels.canceledBooking),
    isIncoming: true,
  },
  TRANSACTION_CREDITS_TYPE_EVENT_USER: { getLabel: getEventTicketLabel, creatorNote: createdByTexts.ticket },
  TRANSACTION_CREDITS_TYPE_EVENT_USER_REFUND: {
    getLabel: createMessageLabelGetter(transactionLabels.canceledTickets),
    isIncoming: true,
  },
  TRANSACTION_CREDITS_TYPE_MONTHLY_SUBSCRIPTION_EXPIRATION: expirationTexts,
  TRANSACTION_CREDITS_TYPE_MONTHLY_SUBSCRIPTION_RENEWAL: renewalTexts,
  TRANSACTION_CREDITS_TYPE_PURCHASE_ALLOCATION: { getLabel: getPurchaseLabel, isIncoming: true },
  TRANSACTION_CREDITS_TYPE_SERVICE_APPLICATION: { getLabel: getProductLabel, creatorNote: createdByTexts.product },
  TRANSACTION_CREDITS_TYPE_TRANSFER_ADMIN_EXPIRING: creditsGivenTexts,
  TRANSACTION_CREDITS_TYPE_TRANSFER_ADMIN_PERMANENT: creditsGivenTexts,

  TRANSACTION_DAY_PASSES_TYPE_CHARGE_ADMIN_EXPIRING: {
    getLabel: createAdministratorLabelGetter(transactionLabels.charged),
    creatorNote: createdByTexts.dayPassesCharged,
  },
  TRANSACTION_DAY_PASSES_TYPE_DESK_BOOKING: deskBookingTexts,
  TRANSACTION_DAY_PASSES_TYPE_DESK_BOOKING_REFUND: {
    getLabel: createMessageLabelGetter(transactionLabels.canceledBooking),
  },
  TRANSACTION_DAY_PASSES_TYPE_MONTHLY_SUBSCRIPTION_EXPIRATION: expirationTexts,
  TRANSACTION_DAY_PASSES_TYPE_MONTHLY_SUBSCRIPTION_RENEWAL: renewalTexts,
  TRANSACTION_DAY_PASSES_TYPE_TRANSFER_ADMIN_EXPIRING: {
    getLabel: createAdministratorLabelGetter(transactionLabels.added),
    creatorNote: createdByTexts.dayPassesGiven,
    isIncoming: true,
  },
};

/** The server may use types that this version of the app doesn't support. They get a general label. */
const getTransactionTexts = (type: string): TransactionTexts =>
  Object.hasOwn(textsByTransactionType, type)
    ? textsByTransactionType[type as keyof typeof textsByTransactionType]
    : { getLabel: createMessageLabelGetter(transactionLabels.transaction) };

export const isCreditsTransaction = (transaction: { type: string }): transaction is TransactionCredits =>
  transaction.type.startsWith('TRANSACTION_CREDITS_');

export const isDayPassesTransaction = (transaction: { type: string }): transaction is TransactionDayPasses =>
  transaction.type.startsWith('TRANSACTION_DAY_PASSES_');

export const getBalanceTransactionLabel = (intl: IntlShape, transaction: BalanceTransaction): string =>
  getTransactionTexts(transaction.type).getLabel(intl, transaction);

/** Whether another user has created the booking, and this transaction only extends it. */
const isExtensionByOtherUser = ({ roomBooking, userCreatedBy }: BalanceTransaction) =>
  roomBooking?.userCreator !== undefined && roomBooking.userCreator.id !== userCreatedBy?.id;

export const getBalanceTransactionNote = (transaction: BalanceTransaction) =>
  isExtensionByOtherUser(transaction) ? undefined : getTransactionTexts(transaction.type).creatorNote;

export const isBalanceTransactionIncoming = ({ status, type }: BalanceTransaction) =>
  Boolean(getTransactionTexts(type).isIncoming) && !isUnpaid({ status });
