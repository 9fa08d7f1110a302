import type { Room } from '@/data/records/room';
import { defineAnswer, defineDone } from '../defineAction';

export const FETCH_ROOMS_GET_SUCCESS = defineAnswer<{ rooms: Room[] }, { organizationId: string }>(
  'FETCH_ROOMS_GET_SUCCESS',
);
export const FETCH_ROOM_GET_SUCCESS = defineAnswer<{ room: Room }>('FETCH_ROOM_GET_SUCCESS');
export const FETCH_ROOM_CREATE_SUCCESS = defineAnswer<{ room: Room }>('FETCH_ROOM_CREATE_SUCCESS');
export const FETCH_ROOM_UPDATE_SUCCESS = defineAnswer<{ room: Room }>('FETCH_ROOM_UPDATE_SUCCESS');
export const FETCH_ROOM_DELETE_SUCCESS = defineDone<{ roomId: string }>('FETCH_ROOM_DELETE_SUCCESS');
