import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import { FETCH_USER_GET_SUCCESS } from '@/data/store/actions/users';
import { userNotFoundHandler } from './userNotFoundHandler';

export const fetchUserGet = createApiThunk({
  request: ({ userRef }: { userRef: string }) => get(path`/users/v1.0/${userRef}`),
  success: FETCH_USER_GET_SUCCESS,
  onErrorResponse: userNotFoundHandler,
});
