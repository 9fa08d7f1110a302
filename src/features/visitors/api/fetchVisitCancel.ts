import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { storeCallDone } from '@/data/api/storeCall';
import { FETCH_VISITORS_VISIT_CANCEL_SUCCESS } from '@/data/store/actions/visitors';
import { visitGone } from './visitGone';

export const fetchVisitCancel = storeCallDone({
  request: ({ visitId }: { visitId: string }) => del(path`/visits/v1.0/${visitId}`),
  success: ({ visitId }) => FETCH_VISITORS_VISIT_CANCEL_SUCCESS({ meta: { visitId } }),
  refused: visitGone,
});
