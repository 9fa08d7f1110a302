import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { post } from '@/data/api/requests';
import { FETCH_USER_BLOCK_SUCCESS } from '@/data/store/actions/users';
import { userNotFoundHandler } from './userNotFoundHandler';

/** Blocks a user. Neither of the two can send messages to the other any more. */
export const fetchUserBlock = createApiThunk({
  request: ({ userRef }: { userRef: string }) => post(path`/users/v1.1/${userRef}/block`),
  success: FETCH_USER_BLOCK_SUCCESS,
  onErrorResponse: userNotFoundHandler,
});
