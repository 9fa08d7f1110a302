import { fetchJson } from '@/data/api/fetchJson';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import type { TransactionCredits } from '@/data/records/transactionCredits';
import type { TransactionDayPasses } from '@/data/records/transactionDayPasses';

export const fetchTransactionCreditsGet = ({ transactionCreditsId }: { transactionCreditsId: string }) =>
  fetchJson<{ transactionCredits: TransactionCredits }>(get(path`/transactions/v1.2/credits/${transactionCreditsId}`));

export const fetchTransactionDayPassesGet = ({ transactionDayPassId }: { transactionDayPassId: string }) =>
  fetchJson<{ transactionDayPasses: TransactionDayPasses }>(
    get(path`/transactions/v1.0/day_passes/${transactionDayPassId}`),
  );
