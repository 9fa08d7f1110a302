import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { FETCH_VISITORS_VISIT_GET_SUCCESS } from '@/data/store/actions/visitors';
import { visitGone } from './visitGone';

export const fetchVisitGet = storeCall({
  request: ({ visitId }: { visitId: string }) => get(path`/visits/v1.0/${visitId}`),
  success: FETCH_VISITORS_VISIT_GET_SUCCESS,
  refused: visitGone,
});
