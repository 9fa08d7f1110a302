import { EXCEPTION_USER_NOT_FOUND } from '@/data/api/exceptions';
import { USER_REMOVE } from '@/data/store/actions/users';

/** The server knows nobody of that id any more. */
export const removeMissingUser = {
  [EXCEPTION_USER_NOT_FOUND]: ({ userRef }: { userRef: string }) => USER_REMOVE({ meta: { userRef } }),
};
