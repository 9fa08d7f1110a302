import { createSelector } from 'reselect';
import { compareDates } from '@/data/helpers/sorting';
import type { MembershipRequest } from '@/data/records/membershipRequest';
import { useAppSelector } from '@/data/store/hooks';
import type { RootState } from '@/data/store/rootReducer';
import { selectOfOrganization } from './selectOfOrganization';
import { useRecordInRoute } from './useRecordInRoute';

const selectMembershipRequests = (state: RootState) => state.membershipRequestsReducers.membershipRequests;

const selectSorted = createSelector([selectOfOrganization(selectMembershipRequests)], (requests) =>
  getSortedMembershipRequests(requests),
);

/** The latest first. */
export const getSortedMembershipRequests = (requests: MembershipRequest[]): MembershipRequest[] =>
  [...requests].sort((one, other) => compareDates(other.createDate, one.createDate));

/** Who waits to be let into a location. */
export const useSelectorMembershipRequestsByOrganizationId = (organizationId: string): MembershipRequest[] =>
  useAppSelector((state) => selectSorted(state, organizationId));

/** The request that the page around is about. */
export const useSelectorMembershipRequestByIdInRoute = () =>
  useRecordInRoute(selectMembershipRequests, 'membershipRequestId');
