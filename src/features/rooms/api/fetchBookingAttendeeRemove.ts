import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { storeCallDone } from '@/data/api/storeCall';
import { FETCH_ROOM_BOOKING_ATTENDEE_REMOVE_SUCCESS } from '@/data/store/actions/roomBookings';
import { bookingGone } from './bookingGone';

interface Attendance {
  /** Of the entry in the booking's `attendees`. */
  attendeeId: string;
  roomBookingId: string;
}

export const fetchBookingAttendeeRemove = storeCallDone({
  request: ({ attendeeId }: Attendance) => del(path`/room_bookings/v1.0/attendees/${attendeeId}`),
  success: (attendance) => FETCH_ROOM_BOOKING_ATTENDEE_REMOVE_SUCCESS({ meta: attendance }),
  refused: bookingGone,
});
