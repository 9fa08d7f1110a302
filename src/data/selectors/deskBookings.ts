import { shallowEqual } from 'react-redux';
import { createSelector } from 'reselect';
import { isIntervalInInterval } from '@/data/dates/intervals';
import { useAppSelector } from '@/data/store/hooks';
import type { RootState } from '@/data/store/rootReducer';
import { createOrganizationSelector } from './createOrganizationSelector';
import { selectDeskById } from './desks';
import { useRecordInRoute } from './useRecordInRoute';

const selectDeskBookings = (state: RootState) => state.deskBookingsReducers.deskBookings;

export const useSelectorDeskBookingInRoute = () => useRecordInRoute(selectDeskBookings, 'deskBookingId');

export function useSelectorDeskOfBookingInRoute() {
  const booking = useSelectorDeskBookingInRoute();
  return useAppSelector((state) => selectDeskById(state, booking?.deskRef));
}

interface OrganizationInterval {
  organizationId: string;
  fromMsec: number;
  untilMsec: number;
}

const selectDeskBookingsByOrganizationId = createOrganizationSelector(selectDeskBookings);

const selectDeskBookingsByDate = createSelector(
  [
    (state: RootState, { organizationId }: OrganizationInterval) =>
      selectDeskBookingsByOrganizationId(state, organizationId),
    (_, { fromMsec }) => fromMsec,
    (_, { untilMsec }) => untilMsec,
  ],
  (bookings, fromMsec, untilMsec) =>
    bookings.filter(
      ({ deleteDate, endDate, startDate }) =>
        !deleteDate && isIntervalInInterval(fromMsec, untilMsec, Date.parse(startDate), Date.parse(endDate)),
    ),
);

/** Returns the desk bookings of a location in a time interval. Rerenders only if they change. */
export const useSelectorDeskBookingsByDate = (interval: OrganizationInterval) =>
  useAppSelector((state) => selectDeskBookingsByDate(state, interval), shallowEqual);
