import { createListSearch } from '@/data/api/findCreatedRecord';
import { isEquivalent } from '@/data/comparison/equivalence';
import { HOUR } from '@/data/dates/durations';
import type { DeskBooking } from '@/data/records/deskBooking';
import type { AppDispatch } from '@/data/store/createStore';
import { fetchDeskBookingsByOrganizationRefGet } from './fetchDeskBookingsByOrganizationRefGet';

export interface RequestedDeskBooking {
  booking: Pick<DeskBooking, 'deskRef' | 'seats' | 'startDate' | 'userRefOwner'>;
  organizationRef: string;
}

const fetchBookingsOfDay =
  ({ booking: { startDate }, organizationRef }: RequestedDeskBooking) =>
  async (dispatch: AppDispatch) => {
    // Bookings last for whole days, so the first hour is enough to find all of them.
    const endDate = new Date(Date.parse(startDate) + HOUR).toISOString();
    const period = { endDate, organizationRef, startDate };
    return (await dispatch(fetchDeskBookingsByOrganizationRefGet(period))).payload.deskBookings;
  };

/** Finds the booking that was created by a request whose response was lost. */
export const findDeskBooking = createListSearch<RequestedDeskBooking, DeskBooking>(
  fetchBookingsOfDay,
  ({ deskRef, seats, userOwner }, { booking }) =>
    isEquivalent(deskRef, booking.deskRef) &&
    isEquivalent(seats, booking.seats) &&
    isEquivalent(userOwner?.id, booking.userRefOwner),
);
