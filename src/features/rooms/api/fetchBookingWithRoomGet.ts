import type { ThunkCreator } from '@/data/api/createApiThunk';
import { fetchBookingGet } from './fetchBookingGet';
import { fetchRoomGet } from './fetchRoomGet';

/** Fetches a booking, and then its room, without which the booking can be shown and cancelled but not changed. */
export const fetchBookingWithRoomGet: ThunkCreator<{ bookingId: string }, void> = (args) => async (dispatch) => {
  const { payload } = await dispatch(fetchBookingGet(args));
  dispatch(fetchRoomGet({ roomId: payload.roomBooking.roomRef })).catch(() => undefined);
};
