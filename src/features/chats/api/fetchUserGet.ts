import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { FETCH_USER_GET_SUCCESS } from '@/data/store/actions/users';
import { userGone } from './userGone';

export const fetchUserGet = storeCall({
  request: ({ userRef }: { userRef: string }) => get(path`/users/v1.0/${userRef}`),
  success: FETCH_USER_GET_SUCCESS,
  refused: userGone,
});
