import { path } from '@/data/api/path';
import { postOnce } from '@/data/api/requests';
import { storeCallDone } from '@/data/api/storeCall';
import { FETCH_VISITORS_REQUEST_REJECT_SUCCESS } from '@/data/store/actions/visitors';
import { visitRequestGone } from './visitRequestGone';

export const fetchRequestReject = storeCallDone({
  request: ({ visitRequestId }: { visitRequestId: string }) =>
    postOnce(path`/visits/v1.0/requests/${visitRequestId}/reject`),
  success: ({ visitRequestId }) => FETCH_VISITORS_REQUEST_REJECT_SUCCESS({ meta: { visitRequestId } }),
  refused: visitRequestGone,
});
