import { defineMessages } from 'react-intl';
import { pageCall } from '@/data/api/pageCall';
import { get } from '@/data/api/requests';
import type { History } from '@/ui/pages/PageBodyPagedList';
import type { AnyTransaction } from '../rules/describeTransaction';
import { getSortedBalanceHistoryByDate } from '../rules/getSortedBalanceHistoryByDate';
import { ListButtonTransaction } from './ListButtonTransaction';

/** A company's transactions, or those of a person at a location. */
export type TransactionFilters = { companyRef: string } | { organizationRef: string; userRef: string | undefined };

const createHistory = (path: string, records: string): History<AnyTransaction, TransactionFilters> => ({
  fetchPage: pageCall({ request: (filters: TransactionFilters) => get(path, filters), records }),
  sort: getSortedBalanceHistoryByDate,
  renderRow: (transaction) => <ListButtonTransaction transaction={transaction} />,
  ...defineMessages({
    emptyText: { id: 'components-page-body-transactions-empty', defaultMessage: 'No Transactions' },
    failedText: {
      id: 'components-page-body-transactions-failure',
      defaultMessage: "Couldn't show transactions. Check the internet and try again.",
    },
  }),
});

/** What came and went, by how the addresses of the pages name it. */
export const transactionHistories = {
  credits: createHistory('/transactions/v1.2/credits', 'transactionsCredits'),
  day_passes: createHistory('/transactions/v1.0/day_passes', 'transactionsDayPasses'),
  money: createHistory('/transactions/v1.2/money', 'transactionsMoney'),
};
