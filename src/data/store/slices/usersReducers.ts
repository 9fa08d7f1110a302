import type { User } from '@/data/records/user';
import {
  FETCH_USER_BLOCK_SUCCESS,
  FETCH_USER_GET_SUCCESS,
  FETCH_USER_UNBLOCK_SUCCESS,
  USER_REMOVE,
} from '../actions/users';
import { defineSlice } from '../defineSlice';
import { itemRemoveReducer, itemUpdateIfNotDeepEqualReducer } from '../lists';

interface State {
  users: User[];
}

export const usersReducers = defineSlice<State>({
  name: 'usersReducers',
  initial: { users: [] },
  on: (on) => {
    on([FETCH_USER_GET_SUCCESS, FETCH_USER_BLOCK_SUCCESS, FETCH_USER_UNBLOCK_SUCCESS], ({ users }, { payload }) => ({
      users: itemUpdateIfNotDeepEqualReducer(users, payload.user),
    }));
    on(USER_REMOVE, ({ users }, { meta }) => ({ users: itemRemoveReducer(users, meta.userRef) }));
  },
});
