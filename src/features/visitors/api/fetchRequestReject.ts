import { createVoidApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { postIdempotent } from '@/data/api/requests';
import { FETCH_VISITORS_REQUEST_REJECT_SUCCESS } from '@/data/store/actions/visitors';
import { visitRequestNotFoundHandler } from './visitRequestNotFoundHandler';

export const fetchRequestReject = createVoidApiThunk({
  request: ({ visitRequestId }: { visitRequestId: string }) =>
    postIdempotent(path`/visits/v1.0/requests/${visitRequestId}/reject`),
  success: ({ visitRequestId }) => FETCH_VISITORS_REQUEST_REJECT_SUCCESS({ meta: { visitRequestId } }),
  onErrorResponse: visitRequestNotFoundHandler,
});
