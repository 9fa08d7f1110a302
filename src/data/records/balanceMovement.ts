import type { BillItem } from './billItem';
import type { Transaction } from './transaction';
import type { User } from './user';

/** What credits and day passes have in common when they come or go. What they paid for is there where it is known. */
export interface BalanceMovement extends Pick<BillItem, 'deskBooking' | 'eventUser' | 'order' | 'roomBooking'> {
  id: string;
  /** Added to the balance, or taken from it. */
  amount: number;
  date: string;
  /** An administrator's reason. */
  description?: string;
  organizationRef: string;
  /** Whose balance it is: a company's, or else a member's. */
  companyRef?: string;
  membershipRefOwner?: string;
  status?: NonNullable<Transaction['money']>['status'];
  userCreatedBy?: User;
  membershipRefCreatedBy?: string;
}
