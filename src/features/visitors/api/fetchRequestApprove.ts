import { path } from '@/data/api/path';
import { postOnce } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { FETCH_VISITORS_REQUEST_APPROVE_SUCCESS } from '@/data/store/actions/visitors';
import { visitRequestGone } from './visitRequestGone';

/** The answer holds the visit that comes of the request. */
export const fetchRequestApprove = storeCall({
  request: ({ visitRequestId }: { visitRequestId: string }) =>
    postOnce(path`/visits/v1.0/requests/${visitRequestId}/approve`),
  success: FETCH_VISITORS_REQUEST_APPROVE_SUCCESS,
  meta: ({ visitRequestId }) => ({ visitRequestId }),
  refused: visitRequestGone,
});
