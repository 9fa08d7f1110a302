import { EXCEPTION_BOOKING_NOT_FOUND } from '@/data/api/exceptions';
import { DESK_BOOKING_DELETE } from '@/data/store/actions/deskBookings';

/** Removes a booking from the store if the server responds that it doesn't exist. */
export const deskBookingNotFoundHandler = {
  [EXCEPTION_BOOKING_NOT_FOUND]: ({ deskBookingId }: { deskBookingId: string }) =>
    DESK_BOOKING_DELETE({ deskBookingId }),
};
