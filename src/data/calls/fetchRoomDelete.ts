import { createVoidApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { FETCH_ROOM_DELETE_SUCCESS } from '@/data/store/actions/rooms';

/** Also deletes the room's bookings, without refunds. */
export const fetchRoomDelete = createVoidApiThunk({
  request: ({ roomId }: { roomId: string }) => del(path`/rooms/v1.0/${roomId}`),
  success: ({ roomId }) => FETCH_ROOM_DELETE_SUCCESS({ meta: { roomId } }),
});
