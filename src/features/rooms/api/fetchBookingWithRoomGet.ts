import type { ThunkCreator } from '@/data/api/createApiThunk';
import { fetchBookingGet } from './fetchBookingGet';
import { fetchRoomGet } from './fetchRoomGet';

/** Fetches a booking, and then its room, which is only needed for editing the booking. */
export const fetchBookingWithRoomGet: ThunkCreator<{ bookingId: string }, void> = (args) => async (dispatch) => {
  const { payload } = await dispatch(fetchBookingGet(args));
  dispatch(fetchRoomGet({ roomId: payload.roomBooking.roomRef })).catch(() => undefined);
};
