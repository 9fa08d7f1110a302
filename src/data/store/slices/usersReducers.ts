import type { User } from '@/data/records/user';
import {
  FETCH_USER_BLOCK_SUCCESS,
  FETCH_USER_GET_SUCCESS,
  FETCH_USER_UNBLOCK_SUCCESS,
  USER_REMOVE,
} from '../actions/users';
import { defineListSlice } from '../defineListSlice';
import { itemUpdateIfNotDeepEqualReducer, removeItem } from '../lists';

export const usersReducers = defineListSlice<{ users: User[] }>('users', (on) => {
  on([FETCH_USER_GET_SUCCESS, FETCH_USER_BLOCK_SUCCESS, FETCH_USER_UNBLOCK_SUCCESS], (users, { payload }) =>
    itemUpdateIfNotDeepEqualReducer(users, payload.user),
  );
  on(USER_REMOVE, (users, { meta }) => removeItem(users, meta.userRef));
});
