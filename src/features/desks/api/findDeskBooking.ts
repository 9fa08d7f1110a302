import { createListSearch } from '@/data/api/findSent';
import { isEquivalent } from '@/data/comparison/equivalence';
import { HOUR } from '@/data/dates/durations';
import type { DeskBooking } from '@/data/records/deskBooking';
import type { AppDispatch } from '@/data/store/createStore';
import { fetchDeskBookingsByOrganizationRefGet } from './fetchDeskBookingsByOrganizationRefGet';

export interface RequestedDeskBooking {
  booking: Pick<DeskBooking, 'deskRef' | 'seats' | 'startDate' | 'userRefOwner'>;
  organizationRef: string;
}

/** What is booked on the day for which somebody books. */
const fetchBookingsOfDay =
  ({ booking: { startDate }, organizationRef }: RequestedDeskBooking) =>
  async (dispatch: AppDispatch) => {
    // Bookings last for days: those of the first hour are all.
    const endDate = new Date(Date.parse(startDate) + HOUR).toISOString();
    const stretch = { endDate, organizationRef, startDate };
    return (await dispatch(fetchDeskBookingsByOrganizationRefGet(stretch))).payload.deskBookings;
  };

/** The booking for which an order was sent. */
export const findDeskBooking = createListSearch<RequestedDeskBooking, DeskBooking>(
  fetchBookingsOfDay,
  ({ deskRef, seats, userOwner }, { booking }) =>
    isEquivalent(deskRef, booking.deskRef) &&
    isEquivalent(seats, booking.seats) &&
    isEquivalent(userOwner?.id, booking.userRefOwner),
);
