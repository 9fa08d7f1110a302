import type { BillItem } from './billItem';
import type { Company } from './company';
import type { Room } from './room';
import type { Transaction } from './transaction';
import type { User } from './user';

/** A booking of a room. A cancelled one keeps its record. */
export interface RoomBooking {
  id: string;
  organizationRef: string;
  roomRef: string;
  room?: Partial<Room>;
  title?: string;
  /** For the booker and administrators only. */
  memo?: string;
  dateStart: string;
  dateEnd: string;
  createDate?: string;
  userOwner?: User;
  userRefOwner?: string;
  membershipRefOwner?: string;
  /** Differs from the owner when an administrator booked for somebody. */
  userCreator?: User;
  attendees?: RoomBookingAttendee[];
  paymentType?: string;
  transaction?: Transaction;
  billItem?: BillItem;
  refundThreshold?: string;
  purchaseStatus?: string;
  /** Made in the room's Google calendar, and managed only there. */
  isGCalImported?: boolean;
  gcalEventLink?: string;
  isCheckInRequired?: boolean;
  isCheckedIn?: boolean;
  deleteDate?: string | null;
  userDeletedBy?: User;
  membershipRefDeletedBy?: string;
}

export interface RoomBookingAttendee {
  id: string;
  membershipRef?: string;
  user?: User;
  company?: Partial<Company>;
}

/** A booking as the app sends it. Of the people at it, only who they are counts. */
export type RoomBookingToSend = Omit<Partial<RoomBooking>, 'attendees' | 'dateEnd' | 'dateStart'> & {
  attendees?: { user: Pick<User, 'id'> }[];
  /** Milliseconds since the epoch. */
  dateStart: number;
  dateEnd: number;
};

/** While a payment at a gateway is unfinished. The server deletes the booking when it takes too long. */
export const BOOKING_PURCHASE_IN_PROCESS = 'BOOKING_PURCHASE_IN_PROCESS';
