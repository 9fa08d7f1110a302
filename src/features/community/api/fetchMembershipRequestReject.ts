import { createVoidApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { postIdempotent } from '@/data/api/requests';
import { membershipRequestNotFoundHandler } from '@/data/calls/membershipRequestNotFoundHandler';
import { FETCH_MEMBERSHIP_REQUEST_REJECT_SUCCESS } from '@/data/store/actions/membershipRequests';

export const fetchMembershipRequestReject = createVoidApiThunk({
  request: ({ membershipRequestId }: { membershipRequestId: string }) =>
    postIdempotent(path`/membership_requests/v1.0/${membershipRequestId}/reject`),
  success: ({ membershipRequestId }) => FETCH_MEMBERSHIP_REQUEST_REJECT_SUCCESS({ meta: { membershipRequestId } }),
  onErrorResponse: membershipRequestNotFoundHandler,
});
