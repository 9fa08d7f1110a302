import { path } from '@/data/api/path';
import { post } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { membershipRequestGone } from '@/data/calls/membershipRequestGone';
import { FETCH_MEMBERSHIP_REQUEST_APPROVE_SUCCESS } from '@/data/store/actions/membershipRequests';

/** The answer holds the new member. */
export const fetchMembershipRequestApprove = storeCall({
  request: ({ membershipRequestId }: { membershipRequestId: string }) =>
    post(path`/membership_requests/v1.0/${membershipRequestId}/approve`),
  success: FETCH_MEMBERSHIP_REQUEST_APPROVE_SUCCESS,
  meta: ({ membershipRequestId }) => ({ membershipRequestId }),
  refused: membershipRequestGone,
});
