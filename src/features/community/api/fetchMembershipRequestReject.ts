import { path } from '@/data/api/path';
import { postOnce } from '@/data/api/requests';
import { storeCallDone } from '@/data/api/storeCall';
import { membershipRequestGone } from '@/data/calls/membershipRequestGone';
import { FETCH_MEMBERSHIP_REQUEST_REJECT_SUCCESS } from '@/data/store/actions/membershipRequests';

export const fetchMembershipRequestReject = storeCallDone({
  request: ({ membershipRequestId }: { membershipRequestId: string }) =>
    postOnce(path`/membership_requests/v1.0/${membershipRequestId}/reject`),
  success: ({ membershipRequestId }) => FETCH_MEMBERSHIP_REQUEST_REJECT_SUCCESS({ meta: { membershipRequestId } }),
  refused: membershipRequestGone,
});
