import { createSelector } from 'reselect';
import { getSortedByText } from '@/data/comparison/sorting';
import {
  ADMIN_ROLE_TYPE,
  MEMBER_NETWORK_ROLE_TYPE,
  type Membership,
  type NetworkMember,
} from '@/data/records/membership';
import type { MembershipRequest } from '@/data/records/membershipRequest';
import { useAppSelector } from '@/data/store/hooks';
import type { RootState } from '@/data/store/rootReducer';
import { formatUserName } from '@/data/texts/names';
import { createOrganizationSelector } from './createOrganizationSelector';
import { useRecordInRoute } from './useRecordInRoute';
import { useRouteParameter } from './useRouteParameter';
import { selectUserRef } from './user';

const selectMemberships = (state: RootState) => state.membershipsReducers.memberships;

const selectMembers = createSelector([selectMemberships], (memberships) =>
  memberships.filter(({ type }) => type === 'member'),
);

/** Returns the signed-in user's memberships at all locations, except as a nonmember. */
export const selectViewerMemberships = createSelector([selectMembers, selectUserRef], (memberships, user) =>
  memberships.filter(({ userRef }) => user && userRef === user),
);

export const selectViewerMembershipRequests = createSelector(
  [(state: RootState) => state.membershipRequestsReducers.membershipRequests, selectUserRef],
  (membershipRequests, user) => membershipRequests.filter(({ userRef }) => user && userRef === user),
);

const networkMember: NetworkMember = { roleType: MEMBER_NETWORK_ROLE_TYPE };

/** Returns the membership at a location, or `networkMember` if the user is only a member of other locations. */
export function findMembership(
  memberships: Membership[],
  organizationId: string | undefined,
): Membership | NetworkMember | undefined {
  const membership = memberships.find(({ organizationRef }) => organizationRef === organizationId);
  return membership ?? (memberships.length > 0 ? networkMember : undefined);
}

/** Returns the viewer's membership at a location: see `findMembership`. */
export const selectViewerMembership = (state: RootState, organizationId: string | undefined) =>
  findMembership(selectViewerMemberships(state), organizationId);

const selectMembershipsByOrganizationId = createOrganizationSelector(selectMembers);

const selectMembershipsSortedByOrganizationId = createSelector([selectMembershipsByOrganizationId], (memberships) =>
  getSortedMemberships(memberships),
);

const selectMembershipsWithUserByOrganizationId = createSelector(
  [selectMembershipsSortedByOrganizationId],
  (memberships) => memberships.filter(({ user }) => user),
);

const selectNonmembersByOrganizationId = createSelector(
  [createOrganizationSelector(selectMemberships)],
  (memberships) => getSortedMemberships(memberships.filter(({ type }) => type === 'nonmember')),
);

export const getSortedMemberships = (memberships: Membership[]): Membership[] =>
  getSortedByText(memberships, ({ user }) => formatUserName(user));

/** Returns the viewer's membership at the current page's location, even as a nonmember. */
export function useSelectorMembershipRealByOrganizationIdAndUserIdInRoute(): Membership | undefined {
  const organizationId = useRouteParameter('organizationId');
  return useAppSelector((state) => selectViewerMembershipRecord(state, organizationId));
}

/**
 * Whether the viewer has a membership at a location. Nonmembers who have only paid for something there have one, too.
 */
export const useSelectorHasMembershipRecord = (organizationId: string) =>
  useAppSelector((state) => selectViewerMembershipRecord(state, organizationId) !== undefined);

function selectViewerMembershipRecord(state: RootState, organizationId: string | undefined): Membership | undefined {
  const user = selectUserRef(state);
  return selectMemberships(state).find(
    ({ organizationRef, userRef }) => user && userRef === user && organizationRef === organizationId,
  );
}

export function useSelectorMembershipSelectedByMembershipIdInRoute(): Membership | undefined {
  return useRecordInRoute(selectMemberships, 'membershipSelectedId');
}

export function useSelectorMembershipsByOrganizationIdInRoute(): Membership[] {
  const organizationId = useRouteParameter('organizationId');
  return useAppSelector((state) => selectMembershipsByOrganizationId(state, organizationId));
}

/** Like `useSelectorMembershipsByOrganizationIdInRoute`, but sorted by name. */
export function useSelectorSortedMembershipsInRoute(): Membership[] {
  const organizationId = useRouteParameter('organizationId');
  return useAppSelector((state) => selectMembershipsSortedByOrganizationId(state, organizationId));
}

/** Returns former members, and users who have never been a member. Sorted by name. */
export function useSelectorNonmembersInRoute(): Membership[] {
  const organizationId = useRouteParameter('organizationId');
  return useAppSelector((state) => selectNonmembersByOrganizationId(state, organizationId));
}

/** Returns the members of a company, sorted by name. */
export function useSelectorMembershipsByCompanyId(companyId: string): Membership[] {
  const memberships = useSelectorMembershipsByOrganizationIdInRoute();
  return getSortedMemberships(memberships.filter(({ companyRef }) => companyRef === companyId));
}

/** Returns the requests of a company to add members. */
export function useSelectorMembershipRequestsByCompanyId(companyId: string): MembershipRequest[] {
  const membershipRequests = useAppSelector((state) => state.membershipRequestsReducers.membershipRequests);
  return membershipRequests.filter(({ companyRef }) => companyRef === companyId);
}

/** Returns the members whose user record is in the store, sorted by name. */
export function useSelectorMembershipsWithUserByOrganizationIdInRoute(): Membership[] {
  const organizationId = useRouteParameter('organizationId');
  return useAppSelector((state) => selectMembershipsWithUserByOrganizationId(state, organizationId));
}

/** Whether the user is an admin of any location. */
export const useSelectorMembershipIsAdminInNetwork = () =>
  useAppSelector((state) => selectViewerMemberships(state).some(({ roleType }) => roleType === ADMIN_ROLE_TYPE));

/** Whether an automatic payment of the member or their company has failed. */
export const useSelectorIsPaymentFailed = (membership: Membership | NetworkMember | undefined) =>
  useAppSelector((state) => {
    if (!membership?.companyRef || membership.billAutoChargeFailed) return Boolean(membership?.billAutoChargeFailed);
    const company = state.companiesReducers.companies.find(({ id }) => id === membership.companyRef);
    return Boolean(company?.billAutoChargeFailed && !company.deleteDate);
  });

/** Returns the user's membership and company at a location. Both can have a subscription. */
const selectMembershipAndCompany = (state: RootState, organizationId: string | undefined) => {
  const membership = selectViewerMembershipRecord(state, organizationId);
  return [membership, state.companiesReducers.companies.find(({ id }) => id === membership?.companyRef)];
};

/** Whether the user or their company is paying for a subscription at a location. */
const selectIsSubscriptionPurchasePending = (state: RootState, organizationId: string | undefined) =>
  selectMembershipAndCompany(state, organizationId).some((subscriber) => subscriber?.isSubscriptionPurchaseInProcess);

export const useSelectorIsSubscriptionPurchasePending = (organizationId: string | undefined) =>
  useAppSelector((state) => selectIsSubscriptionPurchasePending(state, organizationId));

/**
 * Whether the user has a subscription at a location, or a payment for one is in process. If only their company has a
 * subscription, they can still buy their own.
 */
export const useSelectorHasSubscription = (organizationId: string | undefined) =>
  useAppSelector(
    (state) =>
      Boolean(selectViewerMembershipRecord(state, organizationId)?.planPeriod) ||
      selectIsSubscriptionPurchasePending(state, organizationId),
  );
