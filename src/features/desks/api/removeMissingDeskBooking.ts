import { EXCEPTION_BOOKING_NOT_FOUND } from '@/data/api/exceptions';
import { DESK_BOOKING_DELETE } from '@/data/store/actions/deskBookings';

/** A booking that the server no longer knows leaves the store. */
export const removeMissingDeskBooking = {
  [EXCEPTION_BOOKING_NOT_FOUND]: ({ deskBookingId }: { deskBookingId: string }) =>
    DESK_BOOKING_DELETE({ deskBookingId }),
};
