import type { Membership } from '@/data/records/membership';
import { isAdministrator, type RequestContext } from '../../access';
import { serializePayer } from '../../money/serialize';
import { serializeUser } from '../../people';
import { pickFields } from '../../records';
import { serializeCompanyReference } from '../companies/serialize';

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

export function serializeMembership(context: RequestContext, membership: Membership): Membership {
  const { companyRef, organizationRef, userRef } = membership;
  const isPrivate = userRef !== context.viewer?.userRef && !isAdministrator(context, organizationRef);
  // Users must accept the terms when they first sign in.
  const isActivated = context.data.accounts.find((each) => each.userRef === userRef)?.termsConsentDate !== undefined;
  return {
    ...(isPrivate
      ? (pickFields(membership, membershipFieldsForOthers) as Membership)
      : { isActivated, ...serializePayer(context, membership) }),
    user: serializeUser(context, userRef),
    company: serializeCompanyReference(context, companyRef),
  };
}
