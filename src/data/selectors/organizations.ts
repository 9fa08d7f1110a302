import { createSelector } from 'reselect';
import { ADMIN_ROLE_TYPE, type Membership } from '@/data/records/membership';
import type { MembershipRequest } from '@/data/records/membershipRequest';
import type { Organization } from '@/data/records/organization';
import { VISIBILITY_TYPE_NETWORK_MEMBERS, VISIBILITY_TYPE_PUBLIC } from '@/data/records/visibility';
import { useAppSelector } from '@/data/store/hooks';
import type { RootState } from '@/data/store/rootReducer';
import { compareTexts, getStringToCompare } from '@/data/texts/texts';
import { selectViewerMembershipRequests, selectViewerMemberships } from './memberships';
import { selectAreMembershipsLoaded } from './user';

/** A location with the user's relation to it. */
export interface OrganizationWithMembership extends Organization {
  /** Whether the user is a member of any location. */
  isMembershipInNetwork: boolean;
  membership?: Membership;
  membershipRequest?: MembershipRequest;
  /** Whether the user can see the location. False if they have only asked to join it. */
  organizationIsActive: boolean;
}

export const selectOrganizations = (state: RootState) => state.organizationsReducers.organizations;

export const selectOrganizationById = (state: RootState, organizationId: string | undefined) =>
  selectOrganizations(state).find(({ id }) => id === organizationId);

/**
 * Returns the locations that the user can see or has asked to join. First those where they are an admin, then those
 * where they are a member.
 */
export const selectVisibleOrganizations = createSelector(
  [selectViewerMemberships, selectViewerMembershipRequests, selectOrganizations],
  (memberships, membershipRequests, organizations): OrganizationWithMembership[] => {
    const isMembershipInNetwork = memberships.length > 0;
    return organizations
      .map((organization) => {
        const membership = memberships.find(({ organizationRef }) => organizationRef === organization.id);
        return {
          ...organization,
          isMembershipInNetwork,
          membership,
          // Ignore requests for members: they come from a company that wants to add the member.
          membershipRequest: membership
            ? undefined
            : membershipRequests.find(({ organizationRef }) => organizationRef === organization.id),
          organizationIsActive: Boolean(membership) || isVisibleToOthers(organization, isMembershipInNetwork),
        };
      })
      .filter(({ organizationIsActive, membershipRequest }) => organizationIsActive || membershipRequest)
      .sort((one, other) => getPriority(one) - getPriority(other) || compareOrganizationsByTitle(one, other));
  },
);

export const useSelectorOrganizationsMy = () => useAppSelector(selectVisibleOrganizations);

function isVisibleToOthers({ informationVisibilityType }: Organization, isMembershipInNetwork: boolean): boolean {
  return (
    informationVisibilityType === VISIBILITY_TYPE_PUBLIC ||
    (isMembershipInNetwork && informationVisibilityType === VISIBILITY_TYPE_NETWORK_MEMBERS)
  );
}

function getPriority({ membership, isMembershipInNetwork }: OrganizationWithMembership): number {
  if (membership) return membership.roleType === ADMIN_ROLE_TYPE ? 1 : 2;
  return isMembershipInNetwork ? 3 : 4;
}

export function compareOrganizationsByTitle(one: Organization, other: Organization): number {
  return compareTexts(getStringToCompare(one.title), getStringToCompare(other.title));
}

export const getSortedOrganizationsByTitle = (organizations: Organization[]): Organization[] =>
  [...organizations].sort(compareOrganizationsByTitle);

/** Whether the user has no membership and no pending request in the network. False until both are loaded. */
export const useSelectorIsNewcomer = () =>
  useAppSelector(
    (state) =>
      selectAreMembershipsLoaded(state) &&
      selectViewerMemberships(state).length === 0 &&
      selectViewerMembershipRequests(state).length === 0,
  );

/** Returns the locations that the user isn't a member of and hasn't asked to join, sorted by title. */
export const selectOrganizationsToRequestToJoin = createSelector(
  [selectViewerMemberships, selectViewerMembershipRequests, selectOrganizations],
  (memberships, membershipRequests, organizations) => {
    const known = new Set([...memberships, ...membershipRequests].map(({ organizationRef }) => organizationRef));
    return getSortedOrganizationsByTitle(organizations.filter(({ id }) => !known.has(id)));
  },
);
