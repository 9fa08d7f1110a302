import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import { FETCH_DESK_DELETE_SUCCESS, FETCH_DESK_GET_SUCCESS } from '@/data/store/actions/desks';

export const fetchDeskGet = createApiThunk({
  request: ({ deskId }: { deskId: string }) => get(path`/desks/v1.1/${deskId}`),
  success: FETCH_DESK_GET_SUCCESS,
  onErrorResponse: { 404: ({ deskId }) => FETCH_DESK_DELETE_SUCCESS({ meta: { deskId } }) },
});
