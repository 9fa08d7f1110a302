import { type FetchPage, fetchEntriesSince } from '@/data/api/createPageFetcher';
import { createListSearch } from '@/data/api/findCreatedRecord';
import { isConsistentWith, isEquivalent } from '@/data/comparison/equivalence';
import type { CreditOption } from '@/data/records/creditOption';
import {
  TRANSACTION_CREDITS_TYPE_PURCHASE_ALLOCATION,
  type TransactionCredits,
} from '@/data/records/transactionCredits';
import type { TransactionDayPasses } from '@/data/records/transactionDayPasses';
import { getBalanceChangeTypes } from '../rules/getBalanceChangeTypes';
import {
  fetchTransactionsCreditsGet,
  fetchTransactionsDayPassesGet,
  type TransactionFilters,
} from './fetchTransactionsGet';

export interface RequestedCreditPurchase {
  creditOption: Pick<CreditOption, 'amount' | 'id'>;
  organizationRef: string;
  /** The owner of the purchased credits: a company or a member. */
  companyRef?: string;
  membershipRefOwner?: string | number;
}

/** Finds the credits of a purchase whose response was lost. */
export const findPurchasedCredits = createListSearch<RequestedCreditPurchase, TransactionCredits>(
  ({ companyRef, organizationRef }, { date, userRef }) =>
    () =>
      fetchEntriesSince(fetchTransactionsCreditsGet, companyRef ? { companyRef } : { organizationRef, userRef }, date),
  ({ amount, creditOptionRef, type }, { creditOption }) =>
    type === TRANSACTION_CREDITS_TYPE_PURCHASE_ALLOCATION &&
    amount === creditOption.amount &&
    isConsistentWith(creditOptionRef, creditOption.id),
);

export interface RequestedBalanceChange {
  amount: number;
  description: string;
  isExpiring: boolean;
  /** Filters for the history of the balance. */
  transactions: TransactionFilters;
}

/** Finds an administrator's balance change whose response was lost. */
const createAdministratorTransactionSearch = <Transaction extends TransactionCredits | TransactionDayPasses>(
  balance: 'credits' | 'day_passes',
  fetchPage: FetchPage<Transaction, TransactionFilters>,
) =>
  createListSearch<RequestedBalanceChange, Transaction>(
    ({ transactions }, { date }) =>
      () =>
        fetchEntriesSince(fetchPage, transactions, date),
    ({ amount, description, type }, sent) =>
      amount === sent.amount &&
      isEquivalent(description, sent.description) &&
      type === getBalanceChangeTypes(sent)[balance],
  );

export const findCreditsChange = createAdministratorTransactionSearch('credits', fetchTransactionsCreditsGet);
export const findDayPassesChange = createAdministratorTransactionSearch('day_passes', fetchTransactionsDayPassesGet);
