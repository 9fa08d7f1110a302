import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import { FETCH_ROOM_DELETE_SUCCESS, FETCH_ROOM_GET_SUCCESS } from '@/data/store/actions/rooms';

export const fetchRoomGet = createApiThunk({
  request: ({ roomId }: { roomId: string }) => get(path`/rooms/v1.0/${roomId}`),
  success: FETCH_ROOM_GET_SUCCESS,
  onErrorResponse: { 404: ({ roomId }) => FETCH_ROOM_DELETE_SUCCESS({ meta: { roomId } }) },
});
