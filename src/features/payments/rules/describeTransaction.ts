import type { IntlShape, MessageDescriptor } from 'react-intl';
import { formatCredits, formatDayPasses } from '@/data/money/prices';
import type { TransactionCredits } from '@/data/records/transactionCredits';
import type { TransactionDayPasses } from '@/data/records/transactionDayPasses';
import type { TransactionMoney } from '@/data/records/transactionMoney';
import {
  getBalanceTransactionLabel,
  getBalanceTransactionNote,
  isBalanceTransactionIncoming,
  isCreditsTransaction,
  isDayPassesTransaction,
} from './balanceTransactions';
import {
  getMoneyTransactionMethod,
  getMoneyTransactionNote,
  getMoneyTransactionStatus,
  getTransactionMoneyTypeTranslation,
} from './moneyTransactions';

/** A transaction of credits, day passes or money. */
export type AnyTransaction = TransactionCredits | TransactionDayPasses | TransactionMoney;

interface TransactionDescription {
  /** The purchased item, or the reason for the change. */
  label: string;
  value: string;
  /** "Credits" or "Day Passes". For money, the payment method and status. */
  means: string;
  isIncoming: boolean;
  /** Text with the placeholder `userName` for the user who has created the transaction. */
  creatorNote?: MessageDescriptor;
}

/** Returns the texts for a transaction in histories and details. */
export function describeTransaction(intl: IntlShape, transaction: AnyTransaction): TransactionDescription {
  const isCredits = isCreditsTransaction(transaction);
  if (isCredits || isDayPassesTransaction(transaction)) {
    const amount = Math.abs(transaction.amount);
    return {
      label: getBalanceTransactionLabel(intl, transaction),
      value: isCredits ? formatCredits(amount) : formatDayPasses({ dayPasses: amount, intl }),
      means: isCredits
        ? intl.formatMessage({ defaultMessage: 'Credits' })
        : intl.formatMessage({ defaultMessage: 'Day Passes' }),
      isIncoming: isBalanceTransactionIncoming(transaction),
      creatorNote: getBalanceTransactionNote(transaction),
    };
  }
  const { amount, currency } = transaction;
  const status = getMoneyTransactionStatus(intl, transaction);
  return {
    label: getTransactionMoneyTypeTranslation({ intl, transaction }),
    value: intl.formatNumber(amount, { style: 'currency', currency }),
    means: [getMoneyTransactionMethod(intl, transaction), status].filter(Boolean).join(' ∙ '),
    isIncoming: false,
    creatorNote: getMoneyTransactionNote(transaction),
  };
}
