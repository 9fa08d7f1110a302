import { findSentIn } from '@/data/api/findSent';
import { HOUR } from '@/data/helpers/durations';
import { isSame } from '@/data/helpers/sameness';
import type { DeskBooking } from '@/data/records/deskBooking';
import type { AppDispatch } from '@/data/store/createStore';
import { fetchDeskBookingsByOrganizationRefGet } from './fetchDeskBookingsByOrganizationRefGet';

export interface SentDeskBooking {
  booking: Pick<DeskBooking, 'deskRef' | 'seats' | 'startDate' | 'userRefOwner'>;
  organizationRef: string;
}

/** What is booked on the day for which somebody books. */
const fetchSameDay =
  ({ booking: { startDate }, organizationRef }: SentDeskBooking) =>
  async (dispatch: AppDispatch) => {
    // Bookings last for days: those of the first hour are all.
    const endDate = new Date(Date.parse(startDate) + HOUR).toISOString();
    const stretch = { endDate, organizationRef, startDate };
    return (await dispatch(fetchDeskBookingsByOrganizationRefGet(stretch))).payload.deskBookings;
  };

/** The booking for which an order was sent. */
export const findDeskBooking = findSentIn<SentDeskBooking, DeskBooking>(
  fetchSameDay,
  ({ deskRef, seats, userOwner }, { booking }) =>
    isSame(deskRef, booking.deskRef) && isSame(seats, booking.seats) && isSame(userOwner?.id, booking.userRefOwner),
);
