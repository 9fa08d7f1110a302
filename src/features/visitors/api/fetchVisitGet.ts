import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import { FETCH_VISITORS_VISIT_GET_SUCCESS } from '@/data/store/actions/visitors';
import { visitNotFoundHandler } from './visitNotFoundHandler';

export const fetchVisitGet = createApiThunk({
  request: ({ visitId }: { visitId: string }) => get(path`/visits/v1.0/${visitId}`),
  success: FETCH_VISITORS_VISIT_GET_SUCCESS,
  onErrorResponse: visitNotFoundHandler,
});
