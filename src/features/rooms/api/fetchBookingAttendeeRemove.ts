import { createVoidApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { FETCH_ROOM_BOOKING_ATTENDEE_REMOVE_SUCCESS } from '@/data/store/actions/roomBookings';
import { roomBookingNotFoundHandler } from './roomBookingNotFoundHandler';

interface RemoveAttendeeArgs {
  /** Id of the entry in `attendees`, not of the user. */
  attendeeId: string;
  roomBookingId: string;
}

export const fetchBookingAttendeeRemove = createVoidApiThunk({
  request: ({ attendeeId }: RemoveAttendeeArgs) => del(path`/room_bookings/v1.0/attendees/${attendeeId}`),
  success: (attendance) => FETCH_ROOM_BOOKING_ATTENDEE_REMOVE_SUCCESS({ meta: attendance }),
  onErrorResponse: roomBookingNotFoundHandler,
});
