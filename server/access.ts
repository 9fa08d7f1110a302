import { EXCEPTION_ORGANIZATION_NOT_FOUND, EXCEPTION_USER_HAS_NO_PERMISSION } from '@/data/api/exceptions';
import { ADMIN_ROLE_TYPE, type Membership, USER_COMPANY_MANAGER } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import {
  VISIBILITY_TYPE_ADMINS,
  VISIBILITY_TYPE_MEMBERS,
  VISIBILITY_TYPE_NETWORK_MEMBERS,
  VISIBILITY_TYPE_PUBLIC,
} from '@/data/records/visibility';
import type { OpenCall } from './api';
import { findRecord } from './records';
import { Refusal } from './refusal';

/** Who asks, and what the server knows of them. */
export type Asking = Pick<OpenCall, 'data' | 'viewer'>;

/** The viewer's memberships that count; former members keep theirs as "nonmember". */
const getMemberships = ({ data, viewer }: Asking) =>
  data.memberships.filter(({ type, userRef }) => type === 'member' && userRef === viewer?.userRef);

export const findOwnMembership = (asking: Asking, organizationRef: unknown): Membership | undefined =>
  getMemberships(asking).find((membership) => membership.organizationRef === organizationRef);

export const isAdministrator = (asking: Asking, organizationRef: unknown) =>
  findOwnMembership(asking, organizationRef)?.roleType === ADMIN_ROLE_TYPE;

export const isInCompany = (asking: Asking, companyRef: unknown) =>
  getMemberships(asking).some((membership) => membership.companyRef === companyRef);

export const isCompanyManager = (asking: Asking, companyRef: unknown) =>
  getMemberships(asking).some(
    (membership) => membership.companyRef === companyRef && membership.companyPermission === USER_COMPANY_MANAGER,
  );

/** Whether something of a location is shown to the viewer. */
export function isAdmitted(asking: Asking, visibilityType: string | undefined, organizationRef: unknown): boolean {
  switch (visibilityType) {
    case VISIBILITY_TYPE_PUBLIC:
      return true;
    case VISIBILITY_TYPE_NETWORK_MEMBERS:
      return getMemberships(asking).length > 0;
    case VISIBILITY_TYPE_MEMBERS:
      return findOwnMembership(asking, organizationRef) !== undefined;
    case VISIBILITY_TYPE_ADMINS:
      return isAdministrator(asking, organizationRef);
    default:
      return false;
  }
}

/** Turns the request down unless one of the reasons to allow it holds. */
export function allowIf(isAllowed: boolean) {
  if (!isAllowed) throw new Refusal(EXCEPTION_USER_HAS_NO_PERMISSION, 'You may not do that.', 403);
}

export const allowAdministrator = (asking: Asking, organizationRef: unknown) =>
  allowIf(isAdministrator(asking, organizationRef));

export const findOrganization = ({ data }: Asking, organizationRef: unknown): Organization =>
  findRecord(data.organizations, organizationRef, EXCEPTION_ORGANIZATION_NOT_FOUND);
