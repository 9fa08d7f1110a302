import { postOnce } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { Room } from '@/data/records/room';
import { FETCH_ROOM_CREATE_SUCCESS } from '@/data/store/actions/rooms';

export const fetchRoomCreate = storeCall({
  request: ({ room }: { room: Partial<Room> }) => postOnce('/rooms/v1.0', { room }),
  success: FETCH_ROOM_CREATE_SUCCESS,
});
