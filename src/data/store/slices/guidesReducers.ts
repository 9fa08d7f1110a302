import {
  FETCH_GUIDE_CREATE_SUCCESS,
  FETCH_GUIDE_DELETE_SUCCESS,
  FETCH_GUIDE_GET_SUCCESS,
  FETCH_GUIDE_UPDATE_SUCCESS,
  FETCH_GUIDES_GET_SUCCESS,
} from '../actions/guides';
import { defineLocationListSlice } from '../defineLocationListSlice';

export const guidesReducers = defineLocationListSlice('guides', 'guide', {
  listed: FETCH_GUIDES_GET_SUCCESS,
  received: [FETCH_GUIDE_CREATE_SUCCESS, FETCH_GUIDE_GET_SUCCESS, FETCH_GUIDE_UPDATE_SUCCESS],
  deleted: FETCH_GUIDE_DELETE_SUCCESS,
});
