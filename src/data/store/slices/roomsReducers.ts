import {
  FETCH_ROOM_CREATE_SUCCESS,
  FETCH_ROOM_DELETE_SUCCESS,
  FETCH_ROOM_GET_SUCCESS,
  FETCH_ROOM_UPDATE_SUCCESS,
  FETCH_ROOMS_GET_SUCCESS,
} from '../actions/rooms';
import { defineLocationListSlice } from '../defineLocationListSlice';

export const roomsReducers = defineLocationListSlice('rooms', 'room', {
  listed: FETCH_ROOMS_GET_SUCCESS,
  received: [FETCH_ROOM_CREATE_SUCCESS, FETCH_ROOM_GET_SUCCESS, FETCH_ROOM_UPDATE_SUCCESS],
  deleted: FETCH_ROOM_DELETE_SUCCESS,
});
