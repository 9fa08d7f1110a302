import type { Membership } from '@/data/records/membership';
import type { MembershipRequest } from '@/data/records/membershipRequest';
import { defineAction, defineAnswer, defineDone } from '../defineAction';

type Answer = { membershipRequest: MembershipRequest };
type ListAnswer = { membershipRequests: MembershipRequest[] };
type OfRequest = { membershipRequestId: string };

export const FETCH_MEMBERSHIP_REQUESTS_GET_SUCCESS = defineAnswer<ListAnswer, { organizationId: string }>(
  'FETCH_MEMBERSHIP_REQUESTS_GET_SUCCESS',
);
export const FETCH_MEMBERSHIP_REQUESTS_COMPANY_GET_SUCCESS = defineAnswer<ListAnswer, { companyId: string }>(
  'FETCH_MEMBERSHIP_REQUESTS_COMPANY_GET_SUCCESS',
);
export const FETCH_MEMBERSHIP_REQUEST_CREATE_SUCCESS = defineAnswer<Answer>('FETCH_MEMBERSHIP_REQUEST_CREATE_SUCCESS');
export const FETCH_MEMBERSHIP_REQUEST_GET_SUCCESS = defineAnswer<Answer>('FETCH_MEMBERSHIP_REQUEST_GET_SUCCESS');
export const FETCH_MEMBERSHIP_REQUEST_UPDATE_SUCCESS = defineAnswer<Answer>('FETCH_MEMBERSHIP_REQUEST_UPDATE_SUCCESS');
/** The answer holds the membership that came of the request. */
export const FETCH_MEMBERSHIP_REQUEST_APPROVE_SUCCESS = defineAnswer<{ membership: Membership }, OfRequest>(
  'FETCH_MEMBERSHIP_REQUEST_APPROVE_SUCCESS',
);
export const FETCH_MEMBERSHIP_REQUEST_REJECT_SUCCESS = defineDone<OfRequest>('FETCH_MEMBERSHIP_REQUEST_REJECT_SUCCESS');
export const FETCH_MEMBERSHIP_REQUEST_DELETE_SUCCESS = defineDone<OfRequest>('FETCH_MEMBERSHIP_REQUEST_DELETE_SUCCESS');
export const MEMBERSHIP_REQUEST_REMOVE = defineAction<OfRequest>('MEMBERSHIP_REQUEST_REMOVE');
