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

const selectMembershipsWithTypeMember = createSelector([selectMemberships], (memberships) =>
  memberships.filter(({ type }) => type === 'member'),
);

/** The signed-in user's memberships in all locations of the network. */
export const selectMembershipsByUserId = createSelector(
  [selectMembershipsWithTypeMember, selectUserRef],
  (memberships, user) => memberships.filter(({ userRef }) => user && userRef === user),
);

export const selectMembershipRequestsByUserId = createSelector(
  [(state: RootState) => state.membershipRequestsReducers.membershipRequests, selectUserRef],
  (membershipRequests, user) => membershipRequests.filter(({ userRef }) => user && userRef === user),
);

const networkMember: NetworkMember = { roleType: MEMBER_NETWORK_ROLE_TYPE };

/** What the viewer is to a location: a member there, a member of another location of the network, or nobody. */
export function selectMembershipByOrganizationId(
  state: RootState,
  organizationId: string | undefined,
): Membership | NetworkMember | undefined {
  const memberships = selectMembershipsByUserId(state);
  const membership = memberships.find(({ organizationRef }) => organizationRef === organizationId);
  return membership ?? (memberships.length > 0 ? networkMember : undefined);
}

const selectMembershipsByOrganizationId = createOrganizationSelector(selectMembershipsWithTypeMember);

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

/** The viewer's own record at the location of the page around, also that of a nonmember. */
export function useSelectorMembershipRealByOrganizationIdAndUserIdInRoute(): Membership | undefined {
  const organizationId = useRouteParameter('organizationId');
  return useAppSelector((state) => selectStoredMembership(state, organizationId));
}

/** Whether a location has a record of the viewer: of a member, or of somebody who has only paid there. */
export const useSelectorHasMembershipRecord = (organizationId: string) =>
  useAppSelector((state) => selectStoredMembership(state, organizationId) !== undefined);

function selectStoredMembership(state: RootState, organizationId: string | undefined): Membership | undefined {
  const user = selectUserRef(state);
  return selectMemberships(state).find(
    ({ organizationRef, userRef }) => user && userRef === user && organizationRef === organizationId,
  );
}

/** The member whom the page around is about. */
export function useSelectorMembershipSelectedByMembershipIdInRoute(): Membership | undefined {
  return useRecordInRoute(selectMemberships, 'membershipSelectedId');
}

export function useSelectorMembershipsByOrganizationIdInRoute(): Membership[] {
  const organizationId = useRouteParameter('organizationId');
  return useAppSelector((state) => selectMembershipsByOrganizationId(state, organizationId));
}

/** The same, by name. */
export function useSelectorMembershipsSortedByOrganizationIdInRoute(): Membership[] {
  const organizationId = useRouteParameter('organizationId');
  return useAppSelector((state) => selectMembershipsSortedByOrganizationId(state, organizationId));
}

/** Who left the location, or used it without ever joining; by name. */
export function useSelectorNonmembersByOrganizationIdInRoute(): Membership[] {
  const organizationId = useRouteParameter('organizationId');
  return useAppSelector((state) => selectNonmembersByOrganizationId(state, organizationId));
}

/** The members of a company of the location, by name. */
export function useSelectorMembershipsByCompanyId(companyId: string): Membership[] {
  const memberships = useSelectorMembershipsByOrganizationIdInRoute();
  return getSortedMemberships(memberships.filter(({ companyRef }) => companyRef === companyId));
}

/** Whom a company has asked the administrators to admit. */
export function useSelectorMembershipRequestsByCompanyId(companyId: string): MembershipRequest[] {
  const membershipRequests = useAppSelector((state) => state.membershipRequestsReducers.membershipRequests);
  return membershipRequests.filter(({ companyRef }) => companyRef === companyId);
}

/** The members of the location that can be shown, by name. */
export function useSelectorMembershipsWithUserByOrganizationIdInRoute(): Membership[] {
  const organizationId = useRouteParameter('organizationId');
  return useAppSelector((state) => selectMembershipsWithUserByOrganizationId(state, organizationId));
}

/** The user runs at least one location. */
export const useSelectorMembershipIsAdminInNetwork = () =>
  useAppSelector((state) => selectMembershipsByUserId(state).some(({ roleType }) => roleType === ADMIN_ROLE_TYPE));

/** An automatic charge of the member, or of their company, failed. */
export const useSelectorIsPaymentFailed = (membership: Membership | NetworkMember | undefined) =>
  useAppSelector((state) => {
    if (!membership?.companyRef || membership.billAutoChargeFailed) return Boolean(membership?.billAutoChargeFailed);
    const company = state.companiesReducers.companies.find(({ id }) => id === membership.companyRef);
    return Boolean(company?.billAutoChargeFailed && !company.deleteDate);
  });

/** The user at the location, and their company there: each may have a plan. */
const selectUserAndCompany = (state: RootState, organizationId: string | undefined) => {
  const membership = selectStoredMembership(state, organizationId);
  return [membership, state.companiesReducers.companies.find(({ id }) => id === membership?.companyRef)];
};

/** The user, or their company, is paying for a plan of the location. */
const selectIsSubscriptionPurchaseInProcess = (state: RootState, organizationId: string | undefined) =>
  selectUserAndCompany(state, organizationId).some((subscriber) => subscriber?.isSubscriptionPurchaseInProcess);

export const useSelectorIsSubscriptionPurchaseInProcess = (organizationId: string | undefined) =>
  useAppSelector((state) => selectIsSubscriptionPurchaseInProcess(state, organizationId));

/**
 * The user has a plan of the location, or they or their company are paying for one. Whose company has a plan can still
 * get one of their own.
 */
export const useSelectorHasSubscription = (organizationId: string | undefined) =>
  useAppSelector(
    (state) =>
      Boolean(selectStoredMembership(state, organizationId)?.planPeriod) ||
      selectIsSubscriptionPurchaseInProcess(state, organizationId),
  );
