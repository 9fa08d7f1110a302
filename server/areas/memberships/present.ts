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

export function presentMembership(asking: RequestContext, membership: Membership): Membership {
  const { companyRef, organizationRef, userRef } = membership;
  const isPrivate = userRef !== asking.viewer?.userRef && !isAdministrator(asking, organizationRef);
  // Everybody agrees to the terms at first.
  const isActivated = asking.data.accounts.find((each) => each.userRef === userRef)?.termsConsentDate !== undefined;
  return {
    ...(isPrivate
      ? (pickFields(membership, membershipFieldsForOthers) as Membership)
      : { isActivated, ...presentPayer(asking, membership) }),
    user: presentUser(asking, userRef),
    company: presentCompanyReference(asking, companyRef),
  };
}
