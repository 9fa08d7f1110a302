import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { post } from '@/data/api/requests';
import { FETCH_USER_UNBLOCK_SUCCESS } from '@/data/store/actions/users';
import { userNotFoundHandler } from './userNotFoundHandler';

/** Unblocks a user. */
export const fetchUserUnlock = createApiThunk({
  request: ({ userRef }: { userRef: string }) => post(path`/users/v1.1/${userRef}/unblock`),
  success: FETCH_USER_UNBLOCK_SUCCESS,
  onErrorResponse: userNotFoundHandler,
});
