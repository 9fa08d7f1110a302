import { storeCreate } from '@/data/api/storeCreate';
import { FETCH_ROOM_CREATE_SUCCESS } from '@/data/store/actions/rooms';

export const fetchRoomCreate = storeCreate({
  name: 'room',
  recordsPath: '/rooms/v1.0',
  success: FETCH_ROOM_CREATE_SUCCESS,
});
