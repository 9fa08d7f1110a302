import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { FETCH_VISITORS_REQUEST_GET_SUCCESS } from '@/data/store/actions/visitors';
import { visitRequestGone } from './visitRequestGone';

export const fetchRequestGet = storeCall({
  request: ({ visitRequestId }: { visitRequestId: string }) => get(path`/visits/v1.0/requests/${visitRequestId}`),
  success: FETCH_VISITORS_REQUEST_GET_SUCCESS,
  refused: visitRequestGone,
});
