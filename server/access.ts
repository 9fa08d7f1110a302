import { EXCEPTION_ORGANIZATION_NOT_FOUND, EXCEPTION_USER_HAS_NO_PERMISSION } from '@/data/api/exceptions';
import { hasMembershipRoleCommunityAccess, isMembershipRoleTypeAdminOrMember } from '@/data/helpers/access';
import {
  ADMIN_ROLE_TYPE,
  MEMBER_NETWORK_ROLE_TYPE,
  type Membership,
  type RoleType,
  USER_COMPANY_MANAGER,
} from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import type { Call, OpenCall } from './api';
import type { Data } from './data/data';
import { findRecord, readText } from './records';
import { Refusal } from './refusal';

/** Who asks, and what the server knows of them. */
export type Asking = Pick<OpenCall, 'data' | 'viewer'>;

/** The viewer's memberships that count; former members keep theirs as "nonmember". */
export const getMemberships = ({ data, viewer }: Asking) =>
  data.memberships.filter(({ type, userRef }) => type === 'member' && userRef === viewer?.userRef);

/** What the viewer is at a location; the app's own rules tell what that allows. */
export function getMembership(asking: Asking, organizationRef: unknown): Partial<Membership> | undefined {
  const memberships = getMemberships(asking);
  const here = memberships.find((membership) => membership.organizationRef === organizationRef);
  return here ?? (memberships.length > 0 ? { roleType: MEMBER_NETWORK_ROLE_TYPE } : undefined);
}

export const getRole = (asking: Asking, organizationRef: unknown): RoleType | undefined =>
  getMembership(asking, organizationRef)?.roleType;

export const isAdministrator = (asking: Asking, organizationRef: unknown) =>
  getRole(asking, organizationRef) === ADMIN_ROLE_TYPE;

/** For what doesn't belong to a location yet. */
export const isAdministratorAnywhere = (asking: Asking) =>
  getMemberships(asking).some(({ roleType }) => roleType === ADMIN_ROLE_TYPE);

const findInCompany = (asking: Asking, companyRef: string | null | undefined) =>
  getMemberships(asking).find((membership) => companyRef && membership.companyRef === companyRef);

export const isInCompany = (asking: Asking, companyRef: string | null | undefined) =>
  findInCompany(asking, companyRef) !== undefined;

export const isCompanyManager = (asking: Asking, companyRef: string | null | undefined) =>
  findInCompany(asking, companyRef)?.companyPermission === USER_COMPANY_MANAGER;

/** Not somebody from another location of the network. */
export const isAtLocation = (asking: Asking, organizationRef: unknown) =>
  isMembershipRoleTypeAdminOrMember(getRole(asking, organizationRef));

/** Whether a location shows the viewer its members and companies. */
export const canSeeCommunity = (asking: Asking, organizationRef: unknown) =>
  hasMembershipRoleCommunityAccess(getRole(asking, organizationRef), findOrganization(asking, organizationRef));

/** Turns the request down unless one of the reasons to allow it holds. */
export function allowIf(isAllowed: boolean) {
  if (!isAllowed) throw new Refusal(EXCEPTION_USER_HAS_NO_PERMISSION, 'You may not do that.', 403);
}

export const allowAdministrator = (asking: Asking, organizationRef: unknown) =>
  allowIf(isAdministrator(asking, organizationRef));

/** The record that a location has of somebody: as a member, a former one or a guest. */
export const findMembershipOf = ({ memberships }: Data, organizationRef: string, userRef: unknown) =>
  memberships.find((each) => each.userRef === userRef && each.organizationRef === organizationRef);

/** The same, as long as they are a member. */
export function findMemberOf(data: Data, organizationRef: string, userRef: unknown) {
  const membership = findMembershipOf(data, organizationRef, userRef);
  return membership?.type === 'member' ? membership : undefined;
}

export const listAdministrators = ({ memberships }: Data, organizationRef: string) =>
  memberships.filter(
    (each) => each.type === 'member' && each.roleType === ADMIN_ROLE_TYPE && each.organizationRef === organizationRef,
  );

/** Whom something is for: the viewer, unless an administrator names somebody else whom the location knows. */
export function findBuyer(call: Call, organizationRef: string, userRef: unknown): string {
  const buyerRef = readText(userRef) || call.viewer.userRef;
  const isKnown = findMembershipOf(call.data, organizationRef, buyerRef) !== undefined;
  allowIf(buyerRef === call.viewer.userRef || (isKnown && isAdministrator(call, organizationRef)));
  return buyerRef;
}

export const findOrganization = ({ data }: Asking, organizationRef: unknown): Organization =>
  findRecord(data.organizations, organizationRef, EXCEPTION_ORGANIZATION_NOT_FOUND);
