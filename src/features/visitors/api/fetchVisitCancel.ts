import { createVoidApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { FETCH_VISITORS_VISIT_CANCEL_SUCCESS } from '@/data/store/actions/visitors';
import { visitNotFoundHandler } from './visitNotFoundHandler';

export const fetchVisitCancel = createVoidApiThunk({
  request: ({ visitId }: { visitId: string }) => del(path`/visits/v1.0/${visitId}`),
  success: ({ visitId }) => FETCH_VISITORS_VISIT_CANCEL_SUCCESS({ meta: { visitId } }),
  onErrorResponse: visitNotFoundHandler,
});
