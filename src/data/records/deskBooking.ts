import type { BillItem } from './billItem';
import type { Desk } from './desk';
import type { Transaction } from './transaction';
import type { User } from './user';

/** A booking of one or more seats at a desk for a day. Cancelled bookings keep their record. */
export interface DeskBooking {
  id: string;
  organizationRef: string;
  deskRef: string;
  desk?: Partial<Desk>;
  /** Midnight of the booked day in the location's time zone. */
  startDate: string;
  endDate: string;
  seats: number;
  /** Only visible to the booker and administrators. */
  memo?: string;
  createDate?: string;
  deleteDate?: string | null;
  userOwner?: User;
  userRefOwner?: string;
  membershipRefOwner?: string;
  /** Differs from the owner if an administrator has booked for a member. */
  userCreator?: User;
  userDeletedBy?: User;
  membershipRefDeletedBy?: string;
  paymentType?: string;
  transaction?: Transaction;
  billItem?: BillItem;
}
