import type { Transaction } from '@/data/records/transaction';

export function transactionMoneyStatusIsPending(transaction: Transaction | undefined): boolean {
  const status = transaction?.money?.status;
  return status === 'PENDING' || status === 'PROCESSING';
}
