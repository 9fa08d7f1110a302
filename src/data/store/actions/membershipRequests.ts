import type { Membership } from '@/data/records/membership';
import type { MembershipRequest } from '@/data/records/membershipRequest';
import { defineAction, defineResponseAction, defineVoidAction } from '../defineAction';

type MembershipRequestResponse = { membershipRequest: MembershipRequest };
type MembershipRequestsResponse = { membershipRequests: MembershipRequest[] };
type MembershipRequestIdMeta = { membershipRequestId: string };

export const FETCH_MEMBERSHIP_REQUESTS_GET_SUCCESS = defineResponseAction<
  MembershipRequestsResponse,
  { organizationId: string }
>('FETCH_MEMBERSHIP_REQUESTS_GET_SUCCESS');
export const FETCH_MEMBERSHIP_REQUESTS_COMPANY_GET_SUCCESS = defineResponseAction<
  MembershipRequestsResponse,
  { companyId: string }
>('FETCH_MEMBERSHIP_REQUESTS_COMPANY_GET_SUCCESS');
export const FETCH_MEMBERSHIP_REQUEST_CREATE_SUCCESS = defineResponseAction<MembershipRequestResponse>(
  'FETCH_MEMBERSHIP_REQUEST_CREATE_SUCCESS',
);
export const FETCH_MEMBERSHIP_REQUEST_GET_SUCCESS = defineResponseAction<MembershipRequestResponse>(
  'FETCH_MEMBERSHIP_REQUEST_GET_SUCCESS',
);
export const FETCH_MEMBERSHIP_REQUEST_UPDATE_SUCCESS = defineResponseAction<MembershipRequestResponse>(
  'FETCH_MEMBERSHIP_REQUEST_UPDATE_SUCCESS',
);
/** The response contains the new membership. */
export const FETCH_MEMBERSHIP_REQUEST_APPROVE_SUCCESS = defineResponseAction<
  { membership: Membership },
  MembershipRequestIdMeta
>('FETCH_MEMBERSHIP_REQUEST_APPROVE_SUCCESS');
export const FETCH_MEMBERSHIP_REQUEST_REJECT_SUCCESS = defineVoidAction<MembershipRequestIdMeta>(
  'FETCH_MEMBERSHIP_REQUEST_REJECT_SUCCESS',
);
export const FETCH_MEMBERSHIP_REQUEST_DELETE_SUCCESS = defineVoidAction<MembershipRequestIdMeta>(
  'FETCH_MEMBERSHIP_REQUEST_DELETE_SUCCESS',
);
export const MEMBERSHIP_REQUEST_REMOVE = defineAction<MembershipRequestIdMeta>('MEMBERSHIP_REQUEST_REMOVE');
