import {
  FETCH_CREDIT_OPTION_CREATE_SUCCESS,
  FETCH_CREDIT_OPTION_DELETE_SUCCESS,
  FETCH_CREDIT_OPTION_UPDATE_SUCCESS,
  FETCH_CREDIT_OPTIONS_GET_SUCCESS,
} from '../actions/creditOptions';
import { defineLocationListSlice } from '../defineLocationListSlice';

export const creditOptionsReducers = defineLocationListSlice('creditOptions', 'creditOption', {
  listed: FETCH_CREDIT_OPTIONS_GET_SUCCESS,
  received: [FETCH_CREDIT_OPTION_CREATE_SUCCESS, FETCH_CREDIT_OPTION_UPDATE_SUCCESS],
  deleted: FETCH_CREDIT_OPTION_DELETE_SUCCESS,
});
