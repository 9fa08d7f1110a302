import { path } from '@/data/api/path';
import { post } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { FETCH_USER_BLOCK_SUCCESS } from '@/data/store/actions/users';
import { userGone } from './userGone';

/** From then on neither hears from the other. */
export const fetchUserBlock = storeCall({
  request: ({ userRef }: { userRef: string }) => post(path`/users/v1.1/${userRef}/block`),
  success: FETCH_USER_BLOCK_SUCCESS,
  refused: userGone,
});
