import { EXCEPTION_ORGANIZATION_NEEDS_ADMINISTRATOR } from '@/data/api/exceptions';
import { ADMIN_ROLE_TYPE, MEMBER_ROLE_TYPE, type Membership } from '@/data/records/membership';
import { dismissVisitors } from './areas/visitors/hosting';
import type { Data } from './data/data';
import { unsubscribe } from './money/subscriptions';
import { removeWhere } from './records';
import { Refusal } from './refusal';

/** Turns down what would leave a location without an administrator: nobody could appoint another one. */
export function keepAdministrator({ memberships }: Data, organizationRef: string, resigning: Membership[]) {
  const administrators = memberships.filter(
    (each) => each.organizationRef === organizationRef && each.type === 'member' && each.roleType === ADMIN_ROLE_TYPE,
  );
  if (administrators.length > 0 && administrators.every((each) => resigning.includes(each)))
    throw new Refusal(EXCEPTION_ORGANIZATION_NEEDS_ADMINISTRATOR, 'There is no other administrator.');
}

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
  dismissVisitors(data, membership);
  // They could no longer look at what is new there, and so never take the marks off.
  const { organizationRef, userRef } = membership;
  removeWhere(data.badges, (badge) => badge.userRef === userRef && badge.organizationRef === organizationRef);
}

export function leaveCompany(membership: Membership) {
  Object.assign(membership, { companyRef: null, companyPermission: undefined });
}
