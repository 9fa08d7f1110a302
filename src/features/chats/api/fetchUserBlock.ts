import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { post } from '@/data/api/requests';
import { FETCH_USER_BLOCK_SUCCESS } from '@/data/store/actions/users';
import { removeMissingUser } from './removeMissingUser';

/** From then on neither hears from the other. */
export const fetchUserBlock = createApiThunk({
  request: ({ userRef }: { userRef: string }) => post(path`/users/v1.1/${userRef}/block`),
  success: FETCH_USER_BLOCK_SUCCESS,
  onErrorResponse: removeMissingUser,
});
