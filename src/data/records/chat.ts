import type { User } from './user';

/** A conversation between two users, from the perspective of one of them, the owner. */
export interface Chat {
  userRefOwner: string;
  userRefInterlocutor: string;
  userInterlocutor?: User;
  /** When each user last opened the conversation; empty if never. */
  seenDateOwner?: string | null;
  seenDateInterlocutor?: string | null;
}
