import type { Membership } from '@/data/records/membership';
import { isAdministrator, type RequestContext } from '../../access';
import { presentPayer } from '../../money/present';
import { presentUser } from '../../people';
import { pickFields } from '../../records';
import { presentCompanyReference } from '../companies/present';

const membershipFieldsForOthers = [
  'id',
  'type',
  'userRef',
  'organizationRef',
  'companyRef',
  'companyPermission',
  'roleType',
  'isSupportManager',
  'createDate',
] as const satisfies readonly (keyof Membership)[];

export function presentMembership(context: RequestContext, membership: Membership): Membership {
  const { companyRef, organizationRef, userRef } = membership;
  const isPrivate = userRef !== context.viewer?.userRef && !isAdministrator(context, organizationRef);
  // Users must accept the terms when they first sign in.
  const isActivated = context.data.accounts.find((each) => each.userRef === userRef)?.termsConsentDate !== undefined;
  return {
    ...(isPrivate
      ? (pickFields(membership, membershipFieldsForOthers) as Membership)
      : { isActivated, ...presentPayer(context, membership) }),
    user: presentUser(context, userRef),
    company: presentCompanyReference(context, companyRef),
  };
}
