import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import type { Room } from '@/data/records/room';
import { FETCH_ROOM_UPDATE_SUCCESS } from '@/data/store/actions/rooms';

/** Updates a room. Needs the whole record: without `imageKey`, for example, the server removes the photo. */
export const fetchRoomUpdate = createApiThunk({
  request: ({ room, roomId }: { room: Partial<Room>; roomId: string }) => put(path`/rooms/v1.0/${roomId}`, { room }),
  success: FETCH_ROOM_UPDATE_SUCCESS,
});
