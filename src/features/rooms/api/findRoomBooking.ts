import type { CreatedRecordSearch } from '@/data/api/findCreatedRecord';
import { isEquivalent } from '@/data/comparison/equivalence';
import type { RoomBooking, RoomBookingRequest } from '@/data/records/roomBooking';
import { fetchBookingsByRoomIdGet } from './fetchBookingsByRoomIdGet';

export interface RequestedRoomBooking {
  booking: RoomBookingRequest & { roomRef: string };
}

/** Finds the booking that was created by a request whose response was lost. */
export const findRoomBooking: CreatedRecordSearch<RequestedRoomBooking, RoomBooking> =
  ({ booking }) =>
  async (dispatch) => {
    const { dateEnd: endDate, dateStart: startDate, roomRef: roomId } = booking;
    const { payload } = await dispatch(fetchBookingsByRoomIdGet({ endDate, roomId, startDate }));
    return payload.roomBookings.find((found) => isBookedAtSameTime(found, booking));
  };

/**
 * Whether a user has booked a room for exactly the requested time. Cancelled bookings, which some servers return, don't
 * count.
 */
export const isBookedAtSameTime = (
  { dateEnd, dateStart, deleteDate, userOwner }: RoomBooking,
  sent: Pick<RoomBookingRequest, 'dateEnd' | 'dateStart' | 'userRefOwner'>,
) =>
  !deleteDate &&
  isEquivalent(userOwner?.id, sent.userRefOwner) &&
  Date.parse(dateStart) === sent.dateStart &&
  Date.parse(dateEnd) === sent.dateEnd;
