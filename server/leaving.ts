import { MEMBER_ROLE_TYPE, type Membership } from '@/data/records/membership';
import type { Data } from './data/data';
import { unsubscribe } from './subscriptions';

/** Somebody is no longer a member of a location. Their record stays, without what only members have. */
export function leaveLocation(data: Data, membership: Membership) {
  unsubscribe(data, membership);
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
