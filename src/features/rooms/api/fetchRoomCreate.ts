import { createNewRecordThunk } from '@/data/api/createNewRecordThunk';
import { FETCH_ROOM_CREATE_SUCCESS } from '@/data/store/actions/rooms';

export const fetchRoomCreate = createNewRecordThunk({
  name: 'room',
  recordsPath: '/rooms/v1.0',
  success: FETCH_ROOM_CREATE_SUCCESS,
});
