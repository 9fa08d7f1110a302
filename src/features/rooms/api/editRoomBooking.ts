import { createEditThunk } from '@/data/api/createEditThunk';
import type { AppDispatch } from '@/data/store/createStore';
import { getBookingFormValues, getBookingUpdate } from '../rules/bookingEdit';
import type { PriceEstimate } from '../rules/bookingEditPrice';
import type { BookingRange } from '../rules/bookingRange';
import { fetchBookingGet } from './fetchBookingGet';
import { fetchBookingUpdate } from './fetchBookingUpdate';

interface ChangeRoomBookingArgs {
  bookingId: string;
  isAdmin: boolean;
  getEstimate: (range: BookingRange) => PriceEstimate;
}

/** Fetches the form values of a booking, together with the whole booking. */
const fetchBookingFormValues =
  ({ bookingId }: ChangeRoomBookingArgs) =>
  async (dispatch: AppDispatch) => {
    const { roomBooking } = (await dispatch(fetchBookingGet({ bookingId }))).payload;
    return { payload: { booking: { ...getBookingFormValues(roomBooking), roomBooking } } };
  };

/** Updates a booking. Returns it before and after the change, with the refund. */
export const editRoomBooking = createEditThunk(
  'booking',
  fetchBookingFormValues,
  ({ booking: { roomBooking, ...edits }, before, getEstimate, isAdmin }) =>
    async (dispatch) => {
      const update = getBookingUpdate(roomBooking, edits, { estimate: getEstimate(edits.range), isAdmin });
      const { payload } = await dispatch(fetchBookingUpdate(update));
      return { bookingOld: before.roomBooking, bookingUpdated: payload.roomBooking, refund: payload.refund };
    },
  {
    texts: ['memo'],
    // An entered price is only valid for the time range for which it was entered.
    prices: { priceCredits: ['range'], priceMoney: ['range'] },
  },
);
