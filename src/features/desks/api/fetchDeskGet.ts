import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { FETCH_DESK_DELETE_SUCCESS, FETCH_DESK_GET_SUCCESS } from '@/data/store/actions/desks';

export const fetchDeskGet = storeCall({
  request: ({ deskId }: { deskId: string }) => get(path`/desks/v1.1/${deskId}`),
  success: FETCH_DESK_GET_SUCCESS,
  refused: { 404: ({ deskId }) => FETCH_DESK_DELETE_SUCCESS({ meta: { deskId } }) },
});
