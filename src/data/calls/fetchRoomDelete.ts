import { createVoidApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { FETCH_ROOM_DELETE_SUCCESS } from '@/data/store/actions/rooms';

/** Deletes a room with all of its bookings; nothing is refunded. */
export const fetchRoomDelete = createVoidApiThunk({
  request: ({ roomId }: { roomId: string }) => del(path`/rooms/v1.0/${roomId}`),
  success: ({ roomId }) => FETCH_ROOM_DELETE_SUCCESS({ meta: { roomId } }),
});
