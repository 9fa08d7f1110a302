import type { ThunkCreator } from '@/data/api/createApiThunk';
import { fetchDeskBookingGet } from './fetchDeskBookingGet';
import { fetchDeskGet } from './fetchDeskGet';

/** Fetches a booking, and then its desk, which is only needed for editing the booking. */
export const fetchDeskBookingWithDeskGet: ThunkCreator<{ deskBookingId: string }, void> =
  (args) => async (dispatch) => {
    const { payload } = await dispatch(fetchDeskBookingGet(args));
    dispatch(fetchDeskGet({ deskId: payload.deskBooking.deskRef })).catch(() => undefined);
  };
