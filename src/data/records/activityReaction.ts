import type { User } from './user';

export const ACTIVITY_REACTION_TYPE_LIKE = 'like' as const;
export const ACTIVITY_REACTION_TYPE_COMMENT = 'comment' as const;

export type ActivityReactionType = typeof ACTIVITY_REACTION_TYPE_LIKE | typeof ACTIVITY_REACTION_TYPE_COMMENT;

/** A like or comment, on a post or on another comment. */
export interface ActivityReaction {
  id: string;
  activityRef: string;
  /** The comment that is answered or liked. */
  parentReactionRef?: string;
  type: ActivityReactionType;
  /** Mentions are written as "@" and the user's id. */
  data: { text?: string; mentions?: { id: string; value: string }[] };
  user?: User;
  userRef: string;
  membershipRef?: string;
  createDate: string;
  childrenCounts?: { like?: number };
  /** Likes of the signed-in user. */
  ownChildren?: { like?: ActivityReaction[] };
}
