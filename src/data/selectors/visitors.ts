import { createSelector } from 'reselect';
import { compareDates } from '@/data/comparison/sorting';
import type { Visit } from '@/data/records/visit';
import { useAppSelector } from '@/data/store/hooks';
import type { RootState } from '@/data/store/rootReducer';
import { createOrganizationSelector } from './createOrganizationSelector';
import { useRecordInRoute } from './useRecordInRoute';
import { useRouteParameter } from './useRouteParameter';
import { selectUserRef } from './user';

const selectAllVisits = (state: RootState) => state.visitorsReducers.visits;
const selectAllVisitRequests = (state: RootState) => state.visitorsReducers.requests;
const selectAllVisitorContacts = (state: RootState) => state.visitorsReducers.contacts;

/** Sorts visits by date, the latest first, and visits at the same time by age, the oldest first. */
export const getSortedVisits = (visits: Visit[]): Visit[] =>
  [...visits].sort(
    (one, other) => compareDates(other.date, one.date) || compareDates(one.createDate, other.createDate),
  );

/** Sorts by creation date, the newest first. */
export const getSortedRequests = <Request extends { createDate: string }>(requests: Request[]): Request[] =>
  [...requests].sort((one, other) => compareDates(other.createDate, one.createDate));

const selectVisits = createSelector([createOrganizationSelector(selectAllVisits)], getSortedVisits);
const selectVisitRequests = createSelector([createOrganizationSelector(selectAllVisitRequests)], getSortedRequests);
const selectVisitorContacts = createSelector([createOrganizationSelector(selectAllVisitorContacts)], getSortedRequests);

const filterByHost = <Hosted extends { userRefHost: string }>(records: Hosted[], userRef: string | undefined) =>
  records.filter(({ userRefHost }) => userRefHost === userRef);

const selectVisitsOfHost = createSelector([selectVisits, selectUserRef], filterByHost);
const selectVisitRequestsOfHost = createSelector([selectVisitRequests, selectUserRef], filterByHost);

/** Creates a hook that returns records of the current page's location. */
const createRouteSelectorHook =
  <Item>(select: (state: RootState, organizationId: string | undefined) => Item[]) =>
  () => {
    const organizationId = useRouteParameter('organizationId');
    return useAppSelector((state) => select(state, organizationId));
  };

export const useSelectorVisitsInRoute = createRouteSelectorHook(selectVisits);
export const useSelectorVisitRequestsInRoute = createRouteSelectorHook(selectVisitRequests);
export const useSelectorVisitorContactsInRoute = createRouteSelectorHook(selectVisitorContacts);
/** Only visits and requests whose host is the signed-in user. */
export const useSelectorVisitsOfHostInRoute = createRouteSelectorHook(selectVisitsOfHost);
export const useSelectorVisitRequestsOfHostInRoute = createRouteSelectorHook(selectVisitRequestsOfHost);

export const useSelectorVisitInRoute = () => useRecordInRoute(selectAllVisits, 'visitId');
export const useSelectorVisitRequestInRoute = () => useRecordInRoute(selectAllVisitRequests, 'visitRequestId');
export const useSelectorVisitorContactInRoute = () => useRecordInRoute(selectAllVisitorContacts, 'contactId');
