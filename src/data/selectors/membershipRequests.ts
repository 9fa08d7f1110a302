import { createSelector } from 'reselect';
import { compareDates } from '@/data/comparison/sorting';
import type { MembershipRequest } from '@/data/records/membershipRequest';
import { useAppSelector } from '@/data/store/hooks';
import type { RootState } from '@/data/store/rootReducer';
import { createOrganizationSelector } from './createOrganizationSelector';
import { useRecordInRoute } from './useRecordInRoute';

const selectMembershipRequests = (state: RootState) => state.membershipRequestsReducers.membershipRequests;

const selectSortedMembershipRequests = createSelector(
  [createOrganizationSelector(selectMembershipRequests)],
  (requests) => getSortedMembershipRequests(requests),
);

/** Sorts requests by date, the newest first. */
export const getSortedMembershipRequests = (requests: MembershipRequest[]): MembershipRequest[] =>
  [...requests].sort((one, other) => compareDates(other.createDate, one.createDate));

/** Returns the pending requests to join a location. */
export const useSelectorMembershipRequestsByOrganizationId = (organizationId: string): MembershipRequest[] =>
  useAppSelector((state) => selectSortedMembershipRequests(state, organizationId));

export const useSelectorMembershipRequestInRoute = () =>
  useRecordInRoute(selectMembershipRequests, 'membershipRequestId');
