import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { storeCallDone } from '@/data/api/storeCall';
import { FETCH_MEMBERSHIP_REQUEST_DELETE_SUCCESS } from '@/data/store/actions/membershipRequests';
import { membershipRequestGone } from './membershipRequestGone';

export const fetchMembershipRequestDelete = storeCallDone({
  request: ({ membershipRequestId }: { membershipRequestId: string }) =>
    del(path`/membership_requests/v1.0/${membershipRequestId}`),
  success: ({ membershipRequestId }) => FETCH_MEMBERSHIP_REQUEST_DELETE_SUCCESS({ meta: { membershipRequestId } }),
  refused: membershipRequestGone,
});
