import type { FindSent } from '@/data/api/findSent';
import { isSame } from '@/data/helpers/sameness';
import type { RoomBooking, RoomBookingToSend } from '@/data/records/roomBooking';
import { fetchBookingsByRoomIdGet } from './fetchBookingsByRoomIdGet';

export interface SentRoomBooking {
  booking: RoomBookingToSend & { roomRef: string };
}

/** The booking for which an order was sent. */
export const findRoomBooking: FindSent<SentRoomBooking, RoomBooking> =
  ({ booking }) =>
  async (dispatch) => {
    const { dateEnd: endDate, dateStart: startDate, roomRef: roomId } = booking;
    const { payload } = await dispatch(fetchBookingsByRoomIdGet({ endDate, roomId, startDate }));
    return payload.roomBookings.find((found) => isBookedAs(found, booking));
  };

/** Whether somebody has a room for the very time for which they want it. Servers may tell of what was cancelled, too. */
export const isBookedAs = (
  { dateEnd, dateStart, deleteDate, userOwner }: RoomBooking,
  sent: Pick<RoomBookingToSend, 'dateEnd' | 'dateStart' | 'userRefOwner'>,
) =>
  !deleteDate &&
  isSame(userOwner?.id, sent.userRefOwner) &&
  Date.parse(dateStart) === sent.dateStart &&
  Date.parse(dateEnd) === sent.dateEnd;
