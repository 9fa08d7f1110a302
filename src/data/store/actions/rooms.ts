import type { Room } from '@/data/records/room';
import { defineResponseAction, defineVoidAction } from '../defineAction';

export const FETCH_ROOMS_GET_SUCCESS = defineResponseAction<{ rooms: Room[] }, { organizationId: string }>(
  'FETCH_ROOMS_GET_SUCCESS',
);
export const FETCH_ROOM_GET_SUCCESS = defineResponseAction<{ room: Room }>('FETCH_ROOM_GET_SUCCESS');
export const FETCH_ROOM_CREATE_SUCCESS = defineResponseAction<{ room: Room }>('FETCH_ROOM_CREATE_SUCCESS');
export const FETCH_ROOM_UPDATE_SUCCESS = defineResponseAction<{ room: Room }>('FETCH_ROOM_UPDATE_SUCCESS');
export const FETCH_ROOM_DELETE_SUCCESS = defineVoidAction<{ roomId: string }>('FETCH_ROOM_DELETE_SUCCESS');
