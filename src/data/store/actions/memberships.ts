import type { Membership } from '@/data/records/membership';
import type { MembershipRequest } from '@/data/records/membershipRequest';
import { defineAction, defineResponseAction, defineVoidAction } from '../defineAction';

type MembershipResponse = { membership: Membership };
type MembershipsResponse = { memberships: Membership[] };
type MembershipIdMeta = { membershipId: Membership['id'] };

export const FETCH_MEMBERSHIPS_GET_SUCCESS = defineResponseAction<MembershipsResponse, { organizationId: string }>(
  'FETCH_MEMBERSHIPS_GET_SUCCESS',
);
export const FETCH_MEMBERSHIPS_NONMEMBERS_GET_SUCCESS = defineResponseAction<
  MembershipsResponse,
  { organizationId: string }
>('FETCH_MEMBERSHIPS_NONMEMBERS_GET_SUCCESS');
export const FETCH_MEMBERSHIPS_COMPANY_GET_SUCCESS = defineResponseAction<MembershipsResponse, { companyId: string }>(
  'FETCH_MEMBERSHIPS_COMPANY_GET_SUCCESS',
);
/** All memberships and membership requests of a user. */
export const FETCH_MEMBERSHIPS_MY_GET_SUCCESS = defineResponseAction<
  MembershipsResponse & { membershipRequests: MembershipRequest[] },
  { userRef: string }
>('FETCH_MEMBERSHIPS_MY_GET_SUCCESS');

export const FETCH_MEMBERSHIP_GET_SUCCESS = defineResponseAction<MembershipResponse>('FETCH_MEMBERSHIP_GET_SUCCESS');
export const FETCH_MEMBERSHIP_MY_GET_SUCCESS = defineResponseAction<MembershipResponse>(
  'FETCH_MEMBERSHIP_MY_GET_SUCCESS',
);
export const FETCH_MEMBERSHIP_INVITE_SUCCESS = defineResponseAction<MembershipResponse>(
  'FETCH_MEMBERSHIP_INVITE_SUCCESS',
);
export const FETCH_MEMBERSHIP_UPDATE_SUCCESS = defineResponseAction<MembershipResponse, MembershipIdMeta>(
  'FETCH_MEMBERSHIP_UPDATE_SUCCESS',
);
/** For optimistic updates. */
export const MEMBERSHIP_CHANGE = defineAction<MembershipIdMeta & { changes: Partial<Membership> }>('MEMBERSHIP_CHANGE');
/** The member has left the location. The response contains them as a nonmember. */
export const FETCH_MEMBERSHIP_DELETE_SUCCESS = defineResponseAction<MembershipResponse, MembershipIdMeta>(
  'FETCH_MEMBERSHIP_DELETE_SUCCESS',
);
export const FETCH_MEMBERSHIP_COMPANY_DELETE_SUCCESS = defineVoidAction<MembershipIdMeta>(
  'FETCH_MEMBERSHIP_COMPANY_DELETE_SUCCESS',
);
export const MEMBERSHIP_REMOVE = defineAction<MembershipIdMeta>('MEMBERSHIP_REMOVE');

export const FETCH_MEMBERSHIP_PLAN_ASSIGN_SUCCESS = defineResponseAction<MembershipResponse>(
  'FETCH_MEMBERSHIP_PLAN_ASSIGN_SUCCESS',
);
export const FETCH_MEMBERSHIP_PLAN_UPDATE_SUCCESS = defineResponseAction<MembershipResponse, MembershipIdMeta>(
  'FETCH_MEMBERSHIP_PLAN_UPDATE_SUCCESS',
);
export const FETCH_MEMBERSHIP_PLAN_DEACTIVATE_SUCCESS = defineVoidAction<MembershipIdMeta>(
  'FETCH_MEMBERSHIP_PLAN_DEACTIVATE_SUCCESS',
);
