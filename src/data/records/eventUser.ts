import type { BillItem } from './billItem';
import type { Event } from './event';
import type { Transaction } from './transaction';
import type { User } from './user';

export const EVENT_ROLE_TYPE_ATTENDEE = 'attendee';
export const EVENT_ROLE_TYPE_HOST = 'host';

/** Somebody's tie to an event: a ticket, or the role of a host. A cancelled ticket keeps its record. */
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
  /** The event's when the ticket was sold. */
  refundThreshold?: string;
  deleteDate?: string | null;
  userDeletedBy?: User;
  membershipRefDeletedBy?: string;
  paymentType?: string;
  /** Both only while a payment at a gateway is unfinished. */
  paymentRequestId?: string;
  paymentUrl?: string;
  transaction?: Transaction;
  billItem?: BillItem;
}
