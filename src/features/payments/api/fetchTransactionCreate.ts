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
  /** Negative to take something from the balance. */
  amount: number;
  type: Type;
}

/** Adds credits to a balance, or takes them from it. */
export const fetchTransactionCreditsCreate = (
  transactionCredits: BalanceChangeArgs<TransactionCreditsType>,
  unconfirmedRequest: UnconfirmedRequest,
) => sendRequest(postIdempotent('/transactions/v1.2/credits', { transactionCredits }, unconfirmedRequest));

export const fetchTransactionDayPassesCreate = (
  transactionDayPasses: BalanceChangeArgs<TransactionDayPassesType>,
  unconfirmedRequest: UnconfirmedRequest,
) => sendRequest(postIdempotent('/transactions/v1.0/day_passes', { transactionDayPasses }, unconfirmedRequest));
