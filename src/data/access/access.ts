import { INTEGRATION_CONNECTION_STATUS_CONNECTED } from '@/data/records/integration';
import type { Membership, RoleType } from '@/data/records/membership';
import { ADMIN_ROLE_TYPE, MEMBER_NETWORK_ROLE_TYPE, MEMBER_ROLE_TYPE } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';

import {
  VISIBILITY_TYPE_ADMINS,
  VISIBILITY_TYPE_MEMBERS,
  VISIBILITY_TYPE_NETWORK_MEMBERS,
  VISIBILITY_TYPE_PUBLIC,
} from '@/data/records/visibility';
import type { Resource } from '../records/resources';

/** Viewers without a membership in the network have no role. */
type Role = RoleType | undefined;

export const isMembershipRoleTypeAdmin = (roleType: Role) => roleType === ADMIN_ROLE_TYPE;

export const isMembershipRoleTypeAdminOrMember = (roleType: Role) =>
  roleType === ADMIN_ROLE_TYPE || roleType === MEMBER_ROLE_TYPE;

export const hasMembershipInNetwork = (roleType: Role) =>
  isMembershipRoleTypeAdminOrMember(roleType) || roleType === MEMBER_NETWORK_ROLE_TYPE;

/** Whether a viewer may see what has this visibility. A visibility that is missing or unknown shows it to nobody. */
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

type VisibilityField = Extract<keyof Organization, `${string}VisibilityType` | `${string}PermissionType`>;
type SwitchField = Extract<keyof Organization, `${string}Enabled`>;

/** Who may use a feature: those that the location names, while it is on. Off, it is closed to administrators too. */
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

/** Only somebody who is signed in has a membership to look at. */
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

/** What the rules read of the viewer's membership; somebody from another location of the network has the role alone. */
type ViewerMembership = Partial<Pick<Membership, 'roleType' | 'companyRef'>> | undefined;

/** Whether a room or desk is given to the viewer's company. */
export function getResourceIsAssignedToMe({
  membership,
  resource,
}: {
  membership: ViewerMembership;
  resource: Pick<Resource, 'companies'>;
}): boolean {
  return Boolean(membership?.companyRef) && (resource.companies ?? []).some(({ id }) => id === membership?.companyRef);
}

/** Whether the viewer may see a room or desk. One that is given to companies is for their members only. */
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
