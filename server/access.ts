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

/** Who asks, and what the server knows of them. */
export type RequestContext = Pick<PublicCall, 'data' | 'viewer'>;

/** The viewer's memberships that count; former members keep theirs as "nonmember". */
export const getMemberships = ({ data, viewer }: RequestContext) =>
  data.memberships.filter(({ type, userRef }) => type === 'member' && userRef === viewer?.userRef);

/** What the viewer is at a location; the app's own rules tell what that allows. */
export function getMembership(asking: RequestContext, organizationRef: unknown): Partial<Membership> | undefined {
  const memberships = getMemberships(asking);
  const here = memberships.find((membership) => membership.organizationRef === organizationRef);
  return here ?? (memberships.length > 0 ? { roleType: MEMBER_NETWORK_ROLE_TYPE } : undefined);
}

export const getRole = (asking: RequestContext, organizationRef: unknown): RoleType | undefined =>
  getMembership(asking, organizationRef)?.roleType;

export const isAdministrator = (asking: RequestContext, organizationRef: unknown) =>
  getRole(asking, organizationRef) === ADMIN_ROLE_TYPE;

/** For what doesn't belong to a location yet. */
export const isAdministratorAnywhere = (asking: RequestContext) =>
  getMemberships(asking).some(({ roleType }) => roleType === ADMIN_ROLE_TYPE);

const findMembershipInCompany = (asking: RequestContext, companyRef: string | null | undefined) =>
  getMemberships(asking).find((membership) => companyRef && membership.companyRef === companyRef);

export const isInCompany = (asking: RequestContext, companyRef: string | null | undefined) =>
  findMembershipInCompany(asking, companyRef) !== undefined;

export const isCompanyManager = (asking: RequestContext, companyRef: string | null | undefined) =>
  findMembershipInCompany(asking, companyRef)?.companyPermission === USER_COMPANY_MANAGER;

/** Not somebody from another location of the network. */
export const hasRecordAtLocation = (asking: RequestContext, organizationRef: unknown) =>
  isMembershipRoleTypeAdminOrMember(getRole(asking, organizationRef));

/** Whether a location shows the viewer its members and companies. */
export const canSeeCommunity = (asking: RequestContext, organizationRef: unknown) =>
  hasMembershipRoleCommunityAccess(getRole(asking, organizationRef), findOrganization(asking, organizationRef));

/** Turns the request down unless one of the reasons to allow it holds. */
export function assertAllowed(isAllowed: boolean) {
  if (!isAllowed) throw new RequestError(EXCEPTION_USER_HAS_NO_PERMISSION, 'You may not do that.', 403);
}

export const assertAdministrator = (asking: RequestContext, organizationRef: unknown) =>
  assertAllowed(isAdministrator(asking, organizationRef));

/** The record that a location has of somebody: as a member, a former one or a guest. */
export const findMembershipOfUser = ({ memberships }: Data, organizationRef: string, userRef: unknown) =>
  memberships.find((each) => each.userRef === userRef && each.organizationRef === organizationRef);

/** The same, as long as they are a member. */
export function findCurrentMember(data: Data, organizationRef: string, userRef: unknown) {
  const membership = findMembershipOfUser(data, organizationRef, userRef);
  return membership?.type === 'member' ? membership : undefined;
}

export const listAdministrators = ({ memberships }: Data, organizationRef: string) =>
  memberships.filter(
    (each) => each.type === 'member' && each.roleType === ADMIN_ROLE_TYPE && each.organizationRef === organizationRef,
  );

/** Whom something is for: the viewer, unless an administrator names somebody else whom the location knows. */
export function findBuyerRef(call: Call, organizationRef: string, userRef: unknown): string {
  const buyerRef = parseString(userRef) || call.viewer.userRef;
  const isKnown = findMembershipOfUser(call.data, organizationRef, buyerRef) !== undefined;
  assertAllowed(buyerRef === call.viewer.userRef || (isKnown && isAdministrator(call, organizationRef)));
  return buyerRef;
}

export const findOrganization = ({ data }: RequestContext, organizationRef: unknown): Organization =>
  findRecord(data.organizations, organizationRef, EXCEPTION_ORGANIZATION_NOT_FOUND);
