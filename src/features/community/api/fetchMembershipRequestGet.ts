import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { membershipRequestGone } from '@/data/calls/membershipRequestGone';
import { FETCH_MEMBERSHIP_REQUEST_GET_SUCCESS } from '@/data/store/actions/membershipRequests';

export const fetchMembershipRequestGet = storeCall({
  request: ({ membershipRequestId }: { membershipRequestId: string }) =>
    get(path`/membership_requests/v1.0/${membershipRequestId}`),
  success: FETCH_MEMBERSHIP_REQUEST_GET_SUCCESS,
  refused: membershipRequestGone,
});
