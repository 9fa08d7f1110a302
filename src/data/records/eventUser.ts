import type { BillItem } from './billItem';
import type { Event } from './event';
import type { Transaction } from './transaction';
import type { User } from './user';

export const EVENT_ROLE_TYPE_ATTENDEE = 'attendee';
export const EVENT_ROLE_TYPE_HOST = 'host';

/** A ticket for an event, or the role of a host. Cancelled tickets keep their record. */
export interface EventUser {
  id: string;
  eventRef: string;
  event?: Partial<Event>;
  role: typeof EVENT_ROLE_TYPE_ATTENDEE | typeof EVENT_ROLE_TYPE_HOST;
  userRef: string;
  user?: User;
  userOwner?: User;
  membershipRef?: string;
  organizationRef: string;
  createDate?: string;
  checkInDate?: string | null;
  /** Refund threshold of the event at the time of purchase. */
  refundThreshold?: string;
  deleteDate?: string | null;
  userDeletedBy?: User;
  membershipRefDeletedBy?: string;
  paymentType?: string;
  /** Only set while a gateway payment is pending, like `paymentUrl`. */
  paymentRequestId?: string;
  paymentUrl?: string;
  transaction?: Transaction;
  billItem?: BillItem;
}
