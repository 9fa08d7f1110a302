import { createVoidApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { FETCH_MEMBERSHIP_REQUEST_DELETE_SUCCESS } from '@/data/store/actions/membershipRequests';
import { membershipRequestNotFoundHandler } from './membershipRequestNotFoundHandler';

export const fetchMembershipRequestDelete = createVoidApiThunk({
  request: ({ membershipRequestId }: { membershipRequestId: string }) =>
    del(path`/membership_requests/v1.0/${membershipRequestId}`),
  success: ({ membershipRequestId }) => FETCH_MEMBERSHIP_REQUEST_DELETE_SUCCESS({ meta: { membershipRequestId } }),
  onErrorResponse: membershipRequestNotFoundHandler,
});
