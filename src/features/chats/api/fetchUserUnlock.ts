import { path } from '@/data/api/path';
import { post } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { FETCH_USER_UNBLOCK_SUCCESS } from '@/data/store/actions/users';
import { userGone } from './userGone';

/** Takes a block back. */
export const fetchUserUnlock = storeCall({
  request: ({ userRef }: { userRef: string }) => post(path`/users/v1.1/${userRef}/unblock`),
  success: FETCH_USER_UNBLOCK_SUCCESS,
  refused: userGone,
});
