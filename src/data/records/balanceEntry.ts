import type { BillItem } from './billItem';
import type { Transaction } from './transaction';
import type { User } from './user';

/** Common fields of credit and day pass transactions. Contains the purchased item if it is known. */
export interface BalanceEntry extends Pick<BillItem, 'deskBooking' | 'eventUser' | 'order' | 'roomBooking'> {
  id: string;
  /** Positive if added to the balance, negative if taken from it. */
  amount: number;
  date: string;
  /** Reason entered by an administrator. */
  description?: string;
  organizationRef: string;
  /** Owner of the balance: a company or a member. */
  companyRef?: string;
  membershipRefOwner?: string;
  status?: NonNullable<Transaction['money']>['status'];
  userCreatedBy?: User;
  membershipRefCreatedBy?: string;
}
