import type { IntlShape, MessageDescriptor } from 'react-intl';
import { formatCredits, formatDayPasses } from '@/data/money/prices';
import type { TransactionCredits } from '@/data/records/transactionCredits';
import type { TransactionDayPasses } from '@/data/records/transactionDayPasses';
import type { TransactionMoney } from '@/data/records/transactionMoney';
import {
  getBalanceTransactionLabel,
  getBalanceTransactionNote,
  isBalanceTransactionIncoming,
  isTransactionCredits,
  isTransactionDayPasses,
} from './balanceTransactions';
import {
  getTransactionMoneyMethod,
  getTransactionMoneyNote,
  getTransactionMoneyStatus,
  getTransactionMoneyTypeTranslation,
} from './moneyTransactions';

/** A line of a history: credits, day passes or money that came or went. */
export type AnyTransaction = TransactionCredits | TransactionDayPasses | TransactionMoney;

interface TransactionDescription {
  /** What it was for. */
  label: string;
  value: string;
  /** What moved, or how it was paid and how far that has come. */
  means: string;
  isIncoming: boolean;
  /** Who did it; `userName` is to be filled in. */
  creatorNote?: MessageDescriptor;
}

/** What the histories and the details say of a transaction. */
export function describeTransaction(intl: IntlShape, transaction: AnyTransaction): TransactionDescription {
  const isCredits = isTransactionCredits(transaction);
  if (isCredits || isTransactionDayPasses(transaction)) {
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
  const status = getTransactionMoneyStatus(intl, transaction);
  return {
    label: getTransactionMoneyTypeTranslation({ intl, transaction }),
    value: intl.formatNumber(amount, { style: 'currency', currency }),
    means: [getTransactionMoneyMethod(intl, transaction), status].filter(Boolean).join(' ∙ '),
    isIncoming: false,
    creatorNote: getTransactionMoneyNote(transaction),
  };
}
