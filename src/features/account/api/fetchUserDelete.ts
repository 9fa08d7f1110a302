import { EXCEPTION_USER_NOT_FOUND } from '@/data/api/exceptions';
import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { storeCallDone } from '@/data/api/storeCall';
import { FETCH_USER_DELETE_SUCCESS, USER_REMOVE } from '@/data/store/actions/users';

/** Deletes the user's own account with all personal data. */
export const fetchUserDelete = storeCallDone({
  request: ({ userRef }: { userRef: string }) => del(path`/users/v1.1/${userRef}`),
  success: () => FETCH_USER_DELETE_SUCCESS(),
  refused: { [EXCEPTION_USER_NOT_FOUND]: ({ userRef }) => USER_REMOVE({ meta: { userRef } }) },
});
