import type { Membership } from '@/data/records/membership';
import type { MembershipRequest } from '@/data/records/membershipRequest';
import { defineAction, defineAnswer, defineDone } from '../defineAction';

type Answer = { membership: Membership };
type ListAnswer = { memberships: Membership[] };
type OfMembership = { membershipId: Membership['id'] };

export const FETCH_MEMBERSHIPS_GET_SUCCESS = defineAnswer<ListAnswer, { organizationId: string }>(
  'FETCH_MEMBERSHIPS_GET_SUCCESS',
);
export const FETCH_MEMBERSHIPS_NONMEMBERS_GET_SUCCESS = defineAnswer<ListAnswer, { organizationId: string }>(
  'FETCH_MEMBERSHIPS_NONMEMBERS_GET_SUCCESS',
);
export const FETCH_MEMBERSHIPS_COMPANY_GET_SUCCESS = defineAnswer<ListAnswer, { companyId: string }>(
  'FETCH_MEMBERSHIPS_COMPANY_GET_SUCCESS',
);
/** All that ties one user to the network. */
export const FETCH_MEMBERSHIPS_MY_GET_SUCCESS = defineAnswer<
  ListAnswer & { membershipRequests: MembershipRequest[] },
  { userRef: string }
>('FETCH_MEMBERSHIPS_MY_GET_SUCCESS');

export const FETCH_MEMBERSHIP_GET_SUCCESS = defineAnswer<Answer>('FETCH_MEMBERSHIP_GET_SUCCESS');
export const FETCH_MEMBERSHIP_MY_GET_SUCCESS = defineAnswer<Answer>('FETCH_MEMBERSHIP_MY_GET_SUCCESS');
export const FETCH_MEMBERSHIP_INVITE_SUCCESS = defineAnswer<Answer>('FETCH_MEMBERSHIP_INVITE_SUCCESS');
export const FETCH_MEMBERSHIP_UPDATE_SUCCESS = defineAnswer<Answer, OfMembership>('FETCH_MEMBERSHIP_UPDATE_SUCCESS');
/** Some fields have changed here; the answer of the server holds them too. */
export const MEMBERSHIP_CHANGE = defineAction<OfMembership & { changes: Partial<Membership> }>('MEMBERSHIP_CHANGE');
/** The member left the location; the answer holds them as a nonmember. */
export const FETCH_MEMBERSHIP_DELETE_SUCCESS = defineAnswer<Answer, OfMembership>('FETCH_MEMBERSHIP_DELETE_SUCCESS');
export const FETCH_MEMBERSHIP_COMPANY_DELETE_SUCCESS = defineDone<OfMembership>(
  'FETCH_MEMBERSHIP_COMPANY_DELETE_SUCCESS',
);
export const MEMBERSHIP_REMOVE = defineAction<OfMembership>('MEMBERSHIP_REMOVE');

export const FETCH_MEMBERSHIP_PLAN_ASSIGN_SUCCESS = defineAnswer<Answer>('FETCH_MEMBERSHIP_PLAN_ASSIGN_SUCCESS');
export const FETCH_MEMBERSHIP_PLAN_UPDATE_SUCCESS = defineAnswer<Answer, OfMembership>(
  'FETCH_MEMBERSHIP_PLAN_UPDATE_SUCCESS',
);
export const FETCH_MEMBERSHIP_PLAN_DEACTIVATE_SUCCESS = defineDone<OfMembership>(
  'FETCH_MEMBERSHIP_PLAN_DEACTIVATE_SUCCESS',
);
