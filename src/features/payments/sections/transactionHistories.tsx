import { defineMessages } from 'react-intl';
import type { FetchPage } from '@/data/api/createPageFetcher';
import type { PaginatedListDefinition } from '@/ui/pages/PageBodyPaginatedList';
import {
  fetchTransactionsCreditsGet,
  fetchTransactionsDayPassesGet,
  fetchTransactionsMoneyGet,
  type TransactionFilters,
} from '../api/fetchTransactionsGet';
import type { AnyTransaction } from '../rules/describeTransaction';
import { getSortedBalanceHistoryByDate } from '../rules/getSortedBalanceHistoryByDate';
import { ListButtonTransaction } from './ListButtonTransaction';

const createTransactionHistory = (
  fetchPage: FetchPage<AnyTransaction, TransactionFilters>,
): PaginatedListDefinition<AnyTransaction, TransactionFilters> => ({
  fetchPage,
  sort: getSortedBalanceHistoryByDate,
  renderRow: (transaction) => <ListButtonTransaction transaction={transaction} />,
  refetchesOnReturn: true,
  ...defineMessages({
    emptyText: { id: 'components-page-body-transactions-empty', defaultMessage: 'No Transactions' },
    failedText: {
      id: 'components-page-body-transactions-failure',
      defaultMessage: "Couldn't show transactions. Check the internet and try again.",
    },
  }),
});

/** Histories by their names in the URLs of the pages. */
export const transactionHistories = {
  credits: createTransactionHistory(fetchTransactionsCreditsGet),
  day_passes: createTransactionHistory(fetchTransactionsDayPassesGet),
  money: createTransactionHistory(fetchTransactionsMoneyGet),
};
