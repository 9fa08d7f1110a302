import { plainCallDone } from '@/data/api/plainCall';
import { postOnce } from '@/data/api/requests';
import type { Intention } from '@/data/records/intention';
import type { Membership } from '@/data/records/membership';
import type { TransactionCreditsType } from '@/data/records/transactionCredits';
import type { TransactionDayPassesType } from '@/data/records/transactionDayPasses';

interface Change<Type> {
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
  transactionCredits: Change<TransactionCreditsType>,
  intention: Intention,
) => plainCallDone(postOnce('/transactions/v1.2/credits', { transactionCredits }, intention));

export const fetchTransactionDayPassesCreate = (
  transactionDayPasses: Change<TransactionDayPassesType>,
  intention: Intention,
) => plainCallDone(postOnce('/transactions/v1.0/day_passes', { transactionDayPasses }, intention));
