import type { BillItem } from './billItem';
import type { Company } from './company';
import type { Room } from './room';
import type { Transaction } from './transaction';
import type { User } from './user';

/** A booking of a room. Cancelled bookings keep their record. */
export interface RoomBooking {
  id: string;
  organizationRef: string;
  roomRef: string;
  room?: Partial<Room>;
  title?: string;
  /** Only visible to the booker and administrators. */
  memo?: string;
  dateStart: string;
  dateEnd: string;
  createDate?: string;
  userOwner?: User;
  userRefOwner?: string;
  membershipRefOwner?: string;
  /** Differs from the owner if an administrator has booked for a member. */
  userCreator?: User;
  attendees?: RoomBookingAttendee[];
  paymentType?: string;
  transaction?: Transaction;
  billItem?: BillItem;
  refundThreshold?: string;
  purchaseStatus?: string;
  /** Whether the booking was imported from the room's Google calendar. It can only be changed there. */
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

/** The booking as it is sent to the server. Attendees only need their user id. */
export type RoomBookingRequest = Omit<Partial<RoomBooking>, 'attendees' | 'dateEnd' | 'dateStart'> & {
  attendees?: { user: Pick<User, 'id'> }[];
  /** In milliseconds, like `dateEnd`. */
  dateStart: number;
  dateEnd: number;
};

/** Status while a gateway payment is pending. The server deletes the booking if the payment isn't completed in time. */
export const BOOKING_PURCHASE_IN_PROCESS = 'BOOKING_PURCHASE_IN_PROCESS';
