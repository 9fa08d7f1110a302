import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { postIdempotent } from '@/data/api/requests';
import { FETCH_VISITORS_REQUEST_APPROVE_SUCCESS } from '@/data/store/actions/visitors';
import { visitRequestNotFoundHandler } from './visitRequestNotFoundHandler';

/** Approves a visit request. The response contains the new visit. */
export const fetchRequestApprove = createApiThunk({
  request: ({ visitRequestId }: { visitRequestId: string }) =>
    postIdempotent(path`/visits/v1.0/requests/${visitRequestId}/approve`),
  success: FETCH_VISITORS_REQUEST_APPROVE_SUCCESS,
  meta: ({ visitRequestId }) => ({ visitRequestId }),
  onErrorResponse: visitRequestNotFoundHandler,
});
