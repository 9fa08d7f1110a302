import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import type { Visit } from '@/data/records/visit';
import { FETCH_VISITORS_VISIT_UPDATE_SUCCESS } from '@/data/store/actions/visitors';
import { visitNotFoundHandler } from './visitNotFoundHandler';

export const fetchVisitUpdate = createApiThunk({
  request: ({ visit, visitId }: { visit: Visit; visitId: string }) => put(path`/visits/v1.0/${visitId}`, { visit }),
  success: FETCH_VISITORS_VISIT_UPDATE_SUCCESS,
  onErrorResponse: visitNotFoundHandler,
});
