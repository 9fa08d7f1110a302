import type { User } from '@/data/records/user';
import { defineAction, defineResponseAction, defineVoidAction } from '../defineAction';

export const FETCH_USER_GET_SUCCESS = defineResponseAction<{ user: User }>('FETCH_USER_GET_SUCCESS');
export const FETCH_USER_BLOCK_SUCCESS = defineResponseAction<{ user: User }>('FETCH_USER_BLOCK_SUCCESS');
export const FETCH_USER_UNBLOCK_SUCCESS = defineResponseAction<{ user: User }>('FETCH_USER_UNBLOCK_SUCCESS');
/** The signed-in user has deleted their account. */
export const FETCH_USER_DELETE_SUCCESS = defineVoidAction('FETCH_USER_DELETE_SUCCESS');
export const USER_REMOVE = defineAction<{ meta: { userRef: string } }>('USER_REMOVE');
