import { hasMembershipRoleCommunityAccess, isMembershipRoleTypeAdminOrMember } from '@/data/access/access';
import { EXCEPTION_ORGANIZATION_NOT_FOUND, EXCEPTION_USER_HAS_NO_PERMISSION } from '@/data/api/exceptions';
import {
  ADMIN_ROLE_TYPE,
  MEMBER_NETWORK_ROLE_TYPE,
  type Membership,
  type RoleType,
  USER_COMPANY_MANAGER,
} from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import type { Call, PublicCall } from './api';
import type { Data } from './data/data';
import { findRecord, parseString } from './records';
import { RequestError } from './requestError';

/** The part of a request on which permissions depend. */
export type RequestContext = Pick<PublicCall, 'data' | 'viewer'>;

/** The viewer's current memberships. Former members keep a record of the type "nonmember". */
export const getMemberships = ({ data, viewer }: RequestContext) =>
  data.memberships.filter(({ type, userRef }) => type === 'member' && userRef === viewer?.userRef);

/** The viewer's membership at a location. Members of other locations only get the role of a network member. */
export function getMembership(context: RequestContext, organizationRef: unknown): Partial<Membership> | undefined {
  const memberships = getMemberships(context);
  const here = memberships.find((membership) => membership.organizationRef === organizationRef);
  return here ?? (memberships.length > 0 ? { roleType: MEMBER_NETWORK_ROLE_TYPE } : undefined);
}

export const getRole = (context: RequestContext, organizationRef: unknown): RoleType | undefined =>
  getMembership(context, organizationRef)?.roleType;

export const isAdministrator = (context: RequestContext, organizationRef: unknown) =>
  getRole(context, organizationRef) === ADMIN_ROLE_TYPE;

/** Whether the viewer administers any location. For uploads, which don't belong to a location yet. */
export const isAdministratorAnywhere = (context: RequestContext) =>
  getMemberships(context).some(({ roleType }) => roleType === ADMIN_ROLE_TYPE);

const findMembershipInCompany = (context: RequestContext, companyRef: string | null | undefined) =>
  getMemberships(context).find((membership) => companyRef && membership.companyRef === companyRef);

export const isCompanyMember = (context: RequestContext, companyRef: string | null | undefined) =>
  findMembershipInCompany(context, companyRef) !== undefined;

export const isCompanyManager = (context: RequestContext, companyRef: string | null | undefined) =>
  findMembershipInCompany(context, companyRef)?.companyPermission === USER_COMPANY_MANAGER;

/** Whether the viewer is a member or administrator of this location, not only of another one. */
export const isLocationMember = (context: RequestContext, organizationRef: unknown) =>
  isMembershipRoleTypeAdminOrMember(getRole(context, organizationRef));

/** Whether a location shows the viewer its members and companies. */
export const canSeeCommunity = (context: RequestContext, organizationRef: unknown) =>
  hasMembershipRoleCommunityAccess(getRole(context, organizationRef), findOrganization(context, organizationRef));

/** Throws a 403 error unless the condition is true. */
export function assertAllowed(isAllowed: boolean) {
  if (!isAllowed) throw new RequestError(EXCEPTION_USER_HAS_NO_PERMISSION, 'You may not do that.', 403);
}

export const assertAdministrator = (context: RequestContext, organizationRef: unknown) =>
  assertAllowed(isAdministrator(context, organizationRef));

/** Returns the user's record at a location. Nonmembers have one, too. */
export const findMembershipOfUser = ({ memberships }: Data, organizationRef: string, userRef: unknown) =>
  memberships.find((each) => each.userRef === userRef && each.organizationRef === organizationRef);

/** Like `findMembershipOfUser`, but ignores nonmembers. */
export function findActiveMembership(data: Data, organizationRef: string, userRef: unknown) {
  const membership = findMembershipOfUser(data, organizationRef, userRef);
  return membership?.type === 'member' ? membership : undefined;
}

export const listAdministrators = ({ memberships }: Data, organizationRef: string) =>
  memberships.filter(
    (each) => each.type === 'member' && each.roleType === ADMIN_ROLE_TYPE && each.organizationRef === organizationRef,
  );

/**
 * Returns the user for whom something is booked or requested: usually the viewer. Administrators can pass the `userRef`
 * of any user who has a record at the location.
 */
export function findBuyerRef(call: Call, organizationRef: string, userRef: unknown): string {
  const buyerRef = parseString(userRef) || call.viewer.userRef;
  const isKnown = findMembershipOfUser(call.data, organizationRef, buyerRef) !== undefined;
  assertAllowed(buyerRef === call.viewer.userRef || (isKnown && isAdministrator(call, organizationRef)));
  return buyerRef;
}

export const findOrganization = ({ data }: RequestContext, organizationRef: unknown): Organization =>
  findRecord(data.organizations, organizationRef, EXCEPTION_ORGANIZATION_NOT_FOUND);
