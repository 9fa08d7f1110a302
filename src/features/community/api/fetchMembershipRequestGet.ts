import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import { membershipRequestNotFoundHandler } from '@/data/calls/membershipRequestNotFoundHandler';
import { FETCH_MEMBERSHIP_REQUEST_GET_SUCCESS } from '@/data/store/actions/membershipRequests';

export const fetchMembershipRequestGet = createApiThunk({
  request: ({ membershipRequestId }: { membershipRequestId: string }) =>
    get(path`/membership_requests/v1.0/${membershipRequestId}`),
  success: FETCH_MEMBERSHIP_REQUEST_GET_SUCCESS,
  onErrorResponse: membershipRequestNotFoundHandler,
});
