import type { DeskBooking } from '@/data/records/deskBooking';
import type { PaymentRequest } from '@/data/records/paymentRequest';
import type { Refund } from '@/data/records/refund';
import { defineAction, defineResponseAction } from '../defineAction';

/** All bookings of a location that overlap with the time between the two dates. */
export const FETCH_DESK_BOOKINGS_GET_SUCCESS = defineResponseAction<
  { deskBookings: DeskBooking[] },
  { organizationRef: string; startDate: string; endDate: string }
>('FETCH_DESK_BOOKINGS_GET_SUCCESS');
export const FETCH_DESK_BOOKING_GET_SUCCESS = defineResponseAction<{ deskBooking: DeskBooking }>(
  'FETCH_DESK_BOOKING_GET_SUCCESS',
);
export const FETCH_DESK_BOOKING_CREATE_SUCCESS = defineResponseAction<{
  deskBooking: DeskBooking;
  paymentRequest?: PaymentRequest;
}>('FETCH_DESK_BOOKING_CREATE_SUCCESS');
export const FETCH_DESK_BOOKING_UPDATE_SUCCESS = defineResponseAction<{ deskBooking: DeskBooking }>(
  'FETCH_DESK_BOOKING_UPDATE_SUCCESS',
);
export const FETCH_DESK_BOOKING_DELETE_SUCCESS = defineResponseAction<{ refund?: Refund }, { deskBookingId: string }>(
  'FETCH_DESK_BOOKING_DELETE_SUCCESS',
);
export const DESK_BOOKING_DELETE = defineAction<{ deskBookingId: string }>('DESK_BOOKING_DELETE');
