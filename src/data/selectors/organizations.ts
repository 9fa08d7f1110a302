import { createSelector } from 'reselect';
import { ADMIN_ROLE_TYPE, type Membership } from '@/data/records/membership';
import type { MembershipRequest } from '@/data/records/membershipRequest';
import type { Organization } from '@/data/records/organization';
import { VISIBILITY_TYPE_NETWORK_MEMBERS, VISIBILITY_TYPE_PUBLIC } from '@/data/records/visibility';
import { useAppSelector } from '@/data/store/hooks';
import type { RootState } from '@/data/store/rootReducer';
import { compareTexts, getStringToCompare } from '@/data/texts/texts';
import { selectMembershipRequestsByUserId, selectMembershipsByUserId } from './memberships';
import { selectAreMembershipsLoaded } from './user';

/** One of the user's locations, with their ties to it. */
export interface OrganizationMy extends Organization {
  /** The user is a member somewhere in the network. */
  isMembershipInNetwork: boolean;
  membership?: Membership;
  membershipRequest?: MembershipRequest;
  /** The user may see the location; false for one that they only asked to join. */
  organizationIsActive: boolean;
}

export const selectOrganizations = (state: RootState) => state.organizationsReducers.organizations;

export const selectOrganizationById = (state: RootState, organizationId: string | undefined) =>
  selectOrganizations(state).find(({ id }) => id === organizationId);

/** The locations that the user may see or has asked to join: those they administer first, then their own. */
export const selectOrganizationsMy = createSelector(
  [selectMembershipsByUserId, selectMembershipRequestsByUserId, selectOrganizations],
  (memberships, membershipRequests, organizations): OrganizationMy[] => {
    const isMembershipInNetwork = memberships.length > 0;
    return organizations
      .map((organization) => {
        const membership = memberships.find(({ organizationRef }) => organizationRef === organization.id);
        return {
          ...organization,
          isMembershipInNetwork,
          membership,
          // Of a member it was some company that asked.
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

export const useSelectorOrganizationsMy = () => useAppSelector(selectOrganizationsMy);

function isVisibleToOthers({ informationVisibilityType }: Organization, isMembershipInNetwork: boolean): boolean {
  return (
    informationVisibilityType === VISIBILITY_TYPE_PUBLIC ||
    (isMembershipInNetwork && informationVisibilityType === VISIBILITY_TYPE_NETWORK_MEMBERS)
  );
}

function getPriority({ membership, isMembershipInNetwork }: OrganizationMy): number {
  if (membership) return membership.roleType === ADMIN_ROLE_TYPE ? 1 : 2;
  return isMembershipInNetwork ? 3 : 4;
}

export function compareOrganizationsByTitle(one: Organization, other: Organization): number {
  return compareTexts(getStringToCompare(one.title), getStringToCompare(other.title));
}

export const getSortedOrganizationsByTitle = (organizations: Organization[]): Organization[] =>
  [...organizations].sort(compareOrganizationsByTitle);

/** The user is known neither to belong to the network nor to have asked to. */
export const useSelectorIsNewcomer = () =>
  useAppSelector(
    (state) =>
      selectAreMembershipsLoaded(state) &&
      selectMembershipsByUserId(state).length === 0 &&
      selectMembershipRequestsByUserId(state).length === 0,
  );

/** The locations that the user neither belongs to nor has asked to join, by title. */
export const selectOrganizationsToRequestToJoin = createSelector(
  [selectMembershipsByUserId, selectMembershipRequestsByUserId, selectOrganizations],
  (memberships, membershipRequests, organizations) => {
    const known = new Set([...memberships, ...membershipRequests].map(({ organizationRef }) => organizationRef));
    return getSortedOrganizationsByTitle(organizations.filter(({ id }) => !known.has(id)));
  },
);
