import {
  FETCH_PLAN_CREATE_SUCCESS,
  FETCH_PLAN_DELETE_SUCCESS,
  FETCH_PLAN_GET_SUCCESS,
  FETCH_PLAN_UPDATE_SUCCESS,
  FETCH_PLANS_GET_SUCCESS,
} from '../actions/plans';
import { defineLocationListSlice } from '../defineLocationListSlice';

export const plansReducers = defineLocationListSlice('plans', 'plan', {
  listed: FETCH_PLANS_GET_SUCCESS,
  received: [FETCH_PLAN_CREATE_SUCCESS, FETCH_PLAN_GET_SUCCESS, FETCH_PLAN_UPDATE_SUCCESS],
  deleted: FETCH_PLAN_DELETE_SUCCESS,
});
