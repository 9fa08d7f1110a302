import { sendRequest } from '@/data/api/fetchJson';
import { postIdempotent } from '@/data/api/requests';
import type { Membership } from '@/data/records/membership';
import type { TransactionCreditsType } from '@/data/records/transactionCredits';
import type { TransactionDayPassesType } from '@/data/records/transactionDayPasses';
import type { UnconfirmedRequest } from '@/data/records/unconfirmedRequest';

interface BalanceChangeArgs<Type> {
  companyRef?: string;
  membershipRefOwner?: Membership['id'];
  organizationRef: string;
  description: string;
  /** Below 0 it is taken. */
  amount: number;
  type: Type;
}

/** Gives credits to somebody, or takes them. */
export const fetchTransactionCreditsCreate = (
  transactionCredits: BalanceChangeArgs<TransactionCreditsType>,
  unconfirmedRequest: UnconfirmedRequest,
) => sendRequest(postIdempotent('/transactions/v1.2/credits', { transactionCredits }, unconfirmedRequest));

export const fetchTransactionDayPassesCreate = (
  transactionDayPasses: BalanceChangeArgs<TransactionDayPassesType>,
  unconfirmedRequest: UnconfirmedRequest,
) => sendRequest(postIdempotent('/transactions/v1.0/day_passes', { transactionDayPasses }, unconfirmedRequest));
