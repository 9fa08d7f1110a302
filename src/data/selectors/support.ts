import { createSelector } from 'reselect';
import { compareDates } from '@/data/comparison/sorting';
import { useAppSelector } from '@/data/store/hooks';
import type { RootState } from '@/data/store/rootReducer';
import { createOrganizationSelector } from './createOrganizationSelector';
import { useRecordInRoute } from './useRecordInRoute';
import { useRouteParameter } from './useRouteParameter';

const selectTickets = (state: RootState) => state.supportReducers.tickets;

const selectTicketsOfOrganization = createOrganizationSelector(selectTickets);

/** Returns the support tickets of the current page's location. */
export function useSelectorTicketsInRoute() {
  const organizationId = useRouteParameter('organizationId');
  return useAppSelector((state) => selectTicketsOfOrganization(state, organizationId));
}

export const useSelectorTicketInRoute = () => useRecordInRoute(selectTickets, 'ticketId');

const selectActivitiesOfTicket = createSelector(
  [(state: RootState) => state.supportReducers.activities, (_, ticketId: string) => ticketId],
  (activities, ticketId) =>
    activities
      .filter(({ ticketRef }) => ticketRef === ticketId)
      .sort((one, other) => compareDates(other.createDate, one.createDate)),
);

/** Returns the history of a support ticket, the newest entry first. */
export const useSelectorTicketActivities = (ticketId: string) =>
  useAppSelector((state) => selectActivitiesOfTicket(state, ticketId));
