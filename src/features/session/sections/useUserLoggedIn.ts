import type { User } from '@/data/records/user';
import { useSelectorUser } from '@/data/selectors/user';

/**
 * Returns the user for an account screen: the one that it was opened for, unless another user has signed in since. The
 * screen stays open when the session ends, but must not show or save data of the previous user after that.
 */
export function useUserLoggedIn(openedFor: User): User {
  const user = useSelectorUser();
  return user && user.id !== openedFor.id ? user : openedFor;
}
