import {
  FETCH_DESK_CREATE_SUCCESS,
  FETCH_DESK_DELETE_SUCCESS,
  FETCH_DESK_GET_SUCCESS,
  FETCH_DESK_UPDATE_SUCCESS,
  FETCH_DESKS_GET_SUCCESS,
} from '../actions/desks';
import { defineLocationListSlice } from '../defineLocationListSlice';

export const desksReducers = defineLocationListSlice('desks', 'desk', {
  listed: FETCH_DESKS_GET_SUCCESS,
  received: [FETCH_DESK_CREATE_SUCCESS, FETCH_DESK_GET_SUCCESS, FETCH_DESK_UPDATE_SUCCESS],
  deleted: FETCH_DESK_DELETE_SUCCESS,
});
