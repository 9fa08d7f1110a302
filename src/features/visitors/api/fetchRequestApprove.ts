import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { postIdempotent } from '@/data/api/requests';
import { FETCH_VISITORS_REQUEST_APPROVE_SUCCESS } from '@/data/store/actions/visitors';
import { removeMissingVisitRequest } from './removeMissingVisitRequest';

/** The answer holds the visit that comes of the request. */
export const fetchRequestApprove = createApiThunk({
  request: ({ visitRequestId }: { visitRequestId: string }) =>
    postIdempotent(path`/visits/v1.0/requests/${visitRequestId}/approve`),
  success: FETCH_VISITORS_REQUEST_APPROVE_SUCCESS,
  meta: ({ visitRequestId }) => ({ visitRequestId }),
  onErrorResponse: removeMissingVisitRequest,
});
