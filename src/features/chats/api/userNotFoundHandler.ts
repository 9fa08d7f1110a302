import { EXCEPTION_USER_NOT_FOUND } from '@/data/api/exceptions';
import { USER_REMOVE } from '@/data/store/actions/users';

/** Removes a user from the store if the server can't find the account any more. */
export const userNotFoundHandler = {
  [EXCEPTION_USER_NOT_FOUND]: ({ userRef }: { userRef: string }) => USER_REMOVE({ meta: { userRef } }),
};
