import type { BillItem } from './billItem';
import type { Desk } from './desk';
import type { Transaction } from './transaction';
import type { User } from './user';

/** A booking of seats at a desk. A cancelled one keeps its record. */
export interface DeskBooking {
  id: string;
  organizationRef: string;
  deskRef: string;
  desk?: Partial<Desk>;
  /** Midnight of the booked day at the location. */
  startDate: string;
  endDate: string;
  seats: number;
  /** For the booker and administrators only. */
  memo?: string;
  createDate?: string;
  deleteDate?: string | null;
  userOwner?: User;
  userRefOwner?: string;
  membershipRefOwner?: string;
  /** Differs from the owner when an administrator booked for somebody. */
  userCreator?: User;
  userDeletedBy?: User;
  membershipRefDeletedBy?: string;
  paymentType?: string;
  transaction?: Transaction;
  billItem?: BillItem;
}
