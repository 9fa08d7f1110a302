import type { User } from './user';

/** A conversation of two people as one of them, the owner, sees it. */
export interface Chat {
  userRefOwner: string;
  userRefInterlocutor: string;
  userInterlocutor?: User;
  /** When each side last looked at it; null or absent for never. */
  seenDateOwner?: string | null;
  seenDateInterlocutor?: string | null;
}
