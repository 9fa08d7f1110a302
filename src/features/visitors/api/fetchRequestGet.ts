import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import { FETCH_VISITORS_REQUEST_GET_SUCCESS } from '@/data/store/actions/visitors';
import { visitRequestNotFoundHandler } from './visitRequestNotFoundHandler';

export const fetchRequestGet = createApiThunk({
  request: ({ visitRequestId }: { visitRequestId: string }) => get(path`/visits/v1.0/requests/${visitRequestId}`),
  success: FETCH_VISITORS_REQUEST_GET_SUCCESS,
  onErrorResponse: visitRequestNotFoundHandler,
});
