import { findSentIn } from '@/data/api/findSent';
import { type FetchPage, fetchSince } from '@/data/api/pageCall';
import { isSame, isTold } from '@/data/helpers/sameness';
import type { CreditOption } from '@/data/records/creditOption';
import {
  TRANSACTION_CREDITS_TYPE_PURCHASE_ALLOCATION,
  type TransactionCredits,
} from '@/data/records/transactionCredits';
import type { TransactionDayPasses } from '@/data/records/transactionDayPasses';
import { getGivenTypes } from '../rules/getGivenTypes';
import {
  fetchTransactionsCreditsGet,
  fetchTransactionsDayPassesGet,
  type TransactionFilters,
} from './fetchTransactionsGet';

export interface SentCreditPurchase {
  creditOption: Pick<CreditOption, 'amount' | 'id'>;
  organizationRef: string;
  /** Whose credits it makes more. */
  companyRef?: string;
  membershipRefOwner?: string | number;
}

/** The credits for which an order was sent. */
export const findBoughtCredits = findSentIn<SentCreditPurchase, TransactionCredits>(
  ({ companyRef, organizationRef }, { date, userRef }) =>
    () =>
      fetchSince(fetchTransactionsCreditsGet, companyRef ? { companyRef } : { organizationRef, userRef }, date),
  ({ amount, creditOptionRef, type }, { creditOption }) =>
    type === TRANSACTION_CREDITS_TYPE_PURCHASE_ALLOCATION &&
    amount === creditOption.amount &&
    isTold(creditOptionRef, creditOption.id),
);

export interface SentBalanceChange {
  amount: number;
  description: string;
  isExpiring: boolean;
  /** Where the history of the balance is. */
  transactions: TransactionFilters;
}

/** What an administrator has given or taken. */
const findGiven = <Transaction extends TransactionCredits | TransactionDayPasses>(
  balance: 'credits' | 'day_passes',
  fetchPage: FetchPage<Transaction, TransactionFilters>,
) =>
  findSentIn<SentBalanceChange, Transaction>(
    ({ transactions }, { date }) =>
      () =>
        fetchSince(fetchPage, transactions, date),
    ({ amount, description, type }, sent) =>
      amount === sent.amount && isSame(description, sent.description) && type === getGivenTypes(sent)[balance],
  );

export const findGivenCredits = findGiven('credits', fetchTransactionsCreditsGet);
export const findGivenDayPasses = findGiven('day_passes', fetchTransactionsDayPassesGet);
