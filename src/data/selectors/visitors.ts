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
const selectAllRequests = (state: RootState) => state.visitorsReducers.requests;
const selectAllContacts = (state: RootState) => state.visitorsReducers.contacts;

/** The latest first; of two at the same time, the one that was announced first. */
export const getSortedVisits = (visits: Visit[]): Visit[] =>
  [...visits].sort(
    (one, other) => compareDates(other.date, one.date) || compareDates(one.createDate, other.createDate),
  );

/** The newest first. */
export const getSortedRequests = <Request extends { createDate: string }>(requests: Request[]): Request[] =>
  [...requests].sort((one, other) => compareDates(other.createDate, one.createDate));

const selectVisits = createSelector([createOrganizationSelector(selectAllVisits)], getSortedVisits);
const selectRequests = createSelector([createOrganizationSelector(selectAllRequests)], getSortedRequests);
const selectContacts = createSelector([createOrganizationSelector(selectAllContacts)], getSortedRequests);

const filterByHost = <Hosted extends { userRefHost: string }>(records: Hosted[], userRef: string | undefined) =>
  records.filter(({ userRefHost }) => userRefHost === userRef);

const selectVisitsOfHost = createSelector([selectVisits, selectUserRef], filterByHost);
const selectRequestsOfHost = createSelector([selectRequests, selectUserRef], filterByHost);

/** Gives the hook that reads the records of the location of the page around. */
const createRouteSelectorHook =
  <Item>(select: (state: RootState, organizationId: string | undefined) => Item[]) =>
  () => {
    const organizationId = useRouteParameter('organizationId');
    return useAppSelector((state) => select(state, organizationId));
  };

export const useSelectorVisitsByOrganizationIdInRoute = createRouteSelectorHook(selectVisits);
export const useSelectorRequestsByOrganizationIdInRoute = createRouteSelectorHook(selectRequests);
export const useSelectorContactsByOrganizationIdInRoute = createRouteSelectorHook(selectContacts);
/** Those of the signed-in user. */
export const useSelectorVisitsOfHostByOrganizationIdInRoute = createRouteSelectorHook(selectVisitsOfHost);
export const useSelectorRequestsOfHostByOrganizationIdInRoute = createRouteSelectorHook(selectRequestsOfHost);

export const useSelectorVisitInRoute = () => useRecordInRoute(selectAllVisits, 'visitId');
export const useSelectorRequestInRoute = () => useRecordInRoute(selectAllRequests, 'visitRequestId');
export const useSelectorContactInRoute = () => useRecordInRoute(selectAllContacts, 'contactId');
