import type { Company } from '@/data/records/company';
import { MEMBER_ROLE_TYPE, type Membership } from '@/data/records/membership';
import { getWithoutSubscription } from '@/data/store/slices/subscriptionEnd';

/** Somebody is no longer a member of a location. Their record stays, without what only members have. */
export function leaveLocation(membership: Membership) {
  endSubscription(membership);
  leaveCompany(membership);
  Object.assign(membership, {
    type: 'nonmember',
    roleType: MEMBER_ROLE_TYPE,
    isSupportManager: false,
    deleteDate: new Date().toISOString(),
  });
}

export function leaveCompany(membership: Membership) {
  Object.assign(membership, { companyRef: null, companyPermission: undefined });
}

export function endSubscription(subscriber: Company | Membership) {
  const ended = getWithoutSubscription(subscriber);
  for (const field of Object.keys(subscriber))
    if (!(field in ended)) delete subscriber[field as keyof typeof subscriber];
  Object.assign(subscriber, ended);
}
