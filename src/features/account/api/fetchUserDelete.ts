import { createVoidApiThunk } from '@/data/api/createApiThunk';
import { EXCEPTION_USER_NOT_FOUND } from '@/data/api/exceptions';
import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { FETCH_USER_DELETE_SUCCESS, USER_REMOVE } from '@/data/store/actions/users';

/** Deletes the signed-in user's account with all personal data. */
export const fetchUserDelete = createVoidApiThunk({
  request: ({ userRef }: { userRef: string }) => del(path`/users/v1.1/${userRef}`),
  success: () => FETCH_USER_DELETE_SUCCESS(),
  onErrorResponse: { [EXCEPTION_USER_NOT_FOUND]: ({ userRef }) => USER_REMOVE({ meta: { userRef } }) },
});
