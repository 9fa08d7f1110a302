import type { PaymentRequest } from '@/data/records/paymentRequest';
import type { Refund } from '@/data/records/refund';
import type { RoomBooking } from '@/data/records/roomBooking';
import { defineAction, defineResponseAction, defineVoidAction } from '../defineAction';

/** Filters of a list of bookings. Dates are in milliseconds. */
export interface RoomBookingsFilter {
  organizationRef?: string;
  roomId?: string;
  userRef?: string;
  startDate?: number;
  endDate?: number;
  searchQueryNext?: string | null;
}

export const FETCH_ROOM_BOOKINGS_GET_SUCCESS = defineResponseAction<
  { roomBookings: RoomBooking[]; searchQueryNext?: string | null },
  RoomBookingsFilter
>('FETCH_ROOM_BOOKINGS_GET_SUCCESS');
export const FETCH_ROOM_BOOKING_GET_SUCCESS = defineResponseAction<{ roomBooking: RoomBooking }>(
  'FETCH_ROOM_BOOKING_GET_SUCCESS',
);
export const FETCH_ROOM_BOOKING_CREATE_SUCCESS = defineResponseAction<{
  roomBooking: RoomBooking;
  paymentRequest?: PaymentRequest;
}>('FETCH_ROOM_BOOKING_CREATE_SUCCESS');
export const FETCH_ROOM_BOOKING_UPDATE_SUCCESS = defineResponseAction<{ roomBooking: RoomBooking; refund?: Refund }>(
  'FETCH_ROOM_BOOKING_UPDATE_SUCCESS',
);
export const FETCH_ROOM_BOOKING_DELETE_SUCCESS = defineResponseAction<{ refund?: Refund }, { bookingId: string }>(
  'FETCH_ROOM_BOOKING_DELETE_SUCCESS',
);
export const ROOM_BOOKING_DELETE = defineAction<{ roomBookingId: string }>('ROOM_BOOKING_DELETE');
export const FETCH_ROOM_BOOKING_ATTENDEE_REMOVE_SUCCESS = defineVoidAction<{
  attendeeId: string;
  roomBookingId: string;
}>('FETCH_ROOM_BOOKING_ATTENDEE_REMOVE_SUCCESS');
