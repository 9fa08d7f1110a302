import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import type { Room } from '@/data/records/room';
import { FETCH_ROOM_UPDATE_SUCCESS } from '@/data/store/actions/rooms';

/** Takes the whole record: a room that is sent without its `imageKey` loses its picture. */
export const fetchRoomUpdate = createApiThunk({
  request: ({ room, roomId }: { room: Partial<Room>; roomId: string }) => put(path`/rooms/v1.0/${roomId}`, { room }),
  success: FETCH_ROOM_UPDATE_SUCCESS,
});
