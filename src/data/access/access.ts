import { INTEGRATION_CONNECTION_STATUS_CONNECTED } from '@/data/records/integration';
import type { Membership, RoleType } from '@/data/records/membership';
import { ADMIN_ROLE_TYPE, MEMBER_NETWORK_ROLE_TYPE, MEMBER_ROLE_TYPE } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';

import {
  VISIBILITY_TYPE_ADMINS,
  VISIBILITY_TYPE_MEMBERS,
  VISIBILITY_TYPE_NETWORK_MEMBERS,
  VISIBILITY_TYPE_PUBLIC,
  type VisibilityType,
} from '@/data/records/visibility';
import type { Resource } from '../records/resources';

/** `undefined` for viewers without a membership in the network. */
type Role = RoleType | undefined;

export const isMembershipRoleTypeAdmin = (roleType: Role) => roleType === ADMIN_ROLE_TYPE;

export const isMembershipRoleTypeAdminOrMember = (roleType: Role) =>
  roleType === ADMIN_ROLE_TYPE || roleType === MEMBER_ROLE_TYPE;

export const hasMembershipInNetwork = (roleType: Role) =>
  isMembershipRoleTypeAdminOrMember(roleType) || roleType === MEMBER_NETWORK_ROLE_TYPE;

/** Whether a role can see content with this visibility. Nobody can if the visibility is missing or unknown. */
export function hasMembershipVisibilityAccess(roleType: Role, visibilityType: string | undefined): boolean {
  switch (visibilityType) {
    case VISIBILITY_TYPE_PUBLIC:
      return true;
    case VISIBILITY_TYPE_NETWORK_MEMBERS:
      return hasMembershipInNetwork(roleType);
    case VISIBILITY_TYPE_MEMBERS:
      return isMembershipRoleTypeAdminOrMember(roleType);
    case VISIBILITY_TYPE_ADMINS:
      return isMembershipRoleTypeAdmin(roleType);
    default:
      return false;
  }
}

/**
 * Returns the initial visibility in the form of a record. An existing record without one is only visible to
 * administrators.
 */
export const getInitialVisibility = (
  record: { visibilityType?: VisibilityType } | undefined,
  visibilityOfNew: VisibilityType = VISIBILITY_TYPE_PUBLIC,
): VisibilityType => (record ? (record.visibilityType ?? VISIBILITY_TYPE_ADMINS) : visibilityOfNew);

type VisibilityField = Extract<keyof Organization, `${string}VisibilityType` | `${string}PermissionType`>;
type SwitchField = Extract<keyof Organization, `${string}Enabled`>;

/** Creates the access check of a feature. If the feature is switched off, even admins have no access. */
const createFeatureAccessCheck =
  (visibilityField: VisibilityField, switchField?: SwitchField) =>
  (roleType: Role, organization: Organization | undefined): boolean =>
    (!switchField || organization?.[switchField] === true) &&
    hasMembershipVisibilityAccess(roleType, organization?.[visibilityField]);

export const hasMembershipRoleRoomsAccess = createFeatureAccessCheck('roomsVisibilityType', 'roomBookingEnabled');
export const hasMembershipRoleDesksAccess = createFeatureAccessCheck('desksVisibilityType', 'deskBookingEnabled');
export const hasMembershipRoleEventsAccess = createFeatureAccessCheck('eventsVisibilityType', 'eventsEnabled');
export const hasMembershipRoleFeedAccess = createFeatureAccessCheck('streamVisibilityType', 'streamEnabled');
export const hasMembershipRoleFeedPostPermission = createFeatureAccessCheck(
  'streamPostPermissionType',
  'streamEnabled',
);
export const hasMembershipRoleFeedCommentPermission = createFeatureAccessCheck(
  'streamCommentPermissionType',
  'streamEnabled',
);
export const hasMembershipRoleFeedCommentsAccess = createFeatureAccessCheck(
  'streamCommentsVisibilityType',
  'streamEnabled',
);
export const hasMembershipRoleShopAccess = createFeatureAccessCheck('servicesVisibilityType', 'servicesEnabled');
export const hasMembershipRoleSupportAccess = createFeatureAccessCheck('supportVisibilityType', 'supportEnabled');
export const hasMembershipRoleVisitorsAccess = createFeatureAccessCheck('visitorsVisibilityType', 'visitorsEnabled');
export const hasMembershipRoleBenefitsAccess = createFeatureAccessCheck('benefitsVisibilityType', 'benefitsEnabled');
export const hasMembershipRoleCommunityAccess = createFeatureAccessCheck('communityVisibilityType');
export const hasMembershipRoleInformationAccess = createFeatureAccessCheck('informationVisibilityType');

/** Guests have no membership, so they never have access. */
export const hasMembershipRoleMembershipAccess = (
  roleType: Role,
  organization: Organization | undefined,
  userRef: string | undefined,
) => Boolean(userRef) && hasMembershipVisibilityAccess(roleType, organization?.membershipVisibilityType);

export const hasMembershipRoleAccessKisiAccess = (roleType: Role, organization: Organization | undefined) =>
  organization?.kisiConnectionStatus === INTEGRATION_CONNECTION_STATUS_CONNECTED &&
  hasMembershipVisibilityAccess(roleType, organization.kisiAccessVisibilityType);

export const hasMembershipRoleAnalyticsAccess = isMembershipRoleTypeAdmin;
export const hasMembershipRoleSettingsAccess = isMembershipRoleTypeAdmin;

/** The viewer's membership, as far as access depends on it. Members of another location only have a `roleType`. */
type ViewerMembership = Partial<Pick<Membership, 'roleType' | 'companyRef'>> | undefined;

/** Whether a room or desk is assigned to the viewer's company. */
export function getResourceIsAssignedToMe({
  membership,
  resource,
}: {
  membership: ViewerMembership;
  resource: Pick<Resource, 'companies'>;
}): boolean {
  return Boolean(membership?.companyRef) && (resource.companies ?? []).some(({ id }) => id === membership?.companyRef);
}

/** Whether the viewer can see a room or desk. If it is assigned to companies, only their members and admins can. */
export function hasResourcesAccess({
  membership,
  resource,
}: {
  membership: ViewerMembership;
  resource: Pick<Resource, 'visibilityType' | 'companies'> | undefined;
}): boolean {
  if (!resource) return false;
  if (isMembershipRoleTypeAdmin(membership?.roleType)) return true;
  if (!hasMembershipVisibilityAccess(membership?.roleType, resource.visibilityType)) return false;
  return !resource.companies?.length || getResourceIsAssignedToMe({ membership, resource });
}
