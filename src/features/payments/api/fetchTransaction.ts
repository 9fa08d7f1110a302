import { path } from '@/data/api/path';
import { plainCall } from '@/data/api/plainCall';
import { get } from '@/data/api/requests';
import type { TransactionCredits } from '@/data/records/transactionCredits';
import type { TransactionDayPasses } from '@/data/records/transactionDayPasses';

export const fetchTransactionCreditsGet = ({ transactionCreditsId }: { transactionCreditsId: string }) =>
  plainCall<{ transactionCredits: TransactionCredits }>(get(path`/transactions/v1.2/credits/${transactionCreditsId}`));

export const fetchTransactionDayPassesGet = ({ transactionDayPassId }: { transactionDayPassId: string }) =>
  plainCall<{ transactionDayPasses: TransactionDayPasses }>(
    get(path`/transactions/v1.0/day_passes/${transactionDayPassId}`),
  );
