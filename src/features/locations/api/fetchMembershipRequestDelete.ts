import { EXCEPTION_MEMBERSHIP_REQUEST_NOT_FOUND } from '@/data/api/exceptions';
import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { storeCallDone } from '@/data/api/storeCall';
import {
  FETCH_MEMBERSHIP_REQUEST_DELETE_SUCCESS,
  MEMBERSHIP_REQUEST_REMOVE,
} from '@/data/store/actions/membershipRequests';

export const fetchMembershipRequestDelete = storeCallDone({
  request: ({ membershipRequestId }: { membershipRequestId: string }) =>
    del(path`/membership_requests/v1.0/${membershipRequestId}`),
  success: ({ membershipRequestId }) => FETCH_MEMBERSHIP_REQUEST_DELETE_SUCCESS({ meta: { membershipRequestId } }),
  refused: {
    [EXCEPTION_MEMBERSHIP_REQUEST_NOT_FOUND]: ({ membershipRequestId }) =>
      MEMBERSHIP_REQUEST_REMOVE({ membershipRequestId }),
  },
});
