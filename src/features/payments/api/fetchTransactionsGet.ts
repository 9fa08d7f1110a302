import { createPageFetcher } from '@/data/api/createPageFetcher';
import { get } from '@/data/api/requests';
import type { TransactionCredits } from '@/data/records/transactionCredits';
import type { TransactionDayPasses } from '@/data/records/transactionDayPasses';
import type { TransactionMoney } from '@/data/records/transactionMoney';

/** For the transactions of a company, or of a user at a location. */
export type TransactionFilters = { companyRef: string } | { organizationRef: string; userRef: string | undefined };

const createTransactionsFetcher = <Transaction>(path: string, records: string) =>
  createPageFetcher<Transaction, TransactionFilters>({ request: (filters) => get(path, filters), records });

export const fetchTransactionsCreditsGet = createTransactionsFetcher<TransactionCredits>(
  '/transactions/v1.2/credits',
  'transactionsCredits',
);
export const fetchTransactionsDayPassesGet = createTransactionsFetcher<TransactionDayPasses>(
  '/transactions/v1.0/day_passes',
  'transactionsDayPasses',
);
export const fetchTransactionsMoneyGet = createTransactionsFetcher<TransactionMoney>(
  '/transactions/v1.2/money',
  'transactionsMoney',
);
