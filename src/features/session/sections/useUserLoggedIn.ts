import type { User } from '@/data/records/user';
import { useSelectorUser } from '@/data/selectors/user';

/**
 * Whom a screen of the own account is about: the user it was opened for. When the session ends it stays open, and
 * somebody else may sign in on it; they must neither see nor save what belongs to the first.
 */
export function useUserLoggedIn(openedFor: User): User {
  const user = useSelectorUser();
  return user && user.id !== openedFor.id ? user : openedFor;
}
