import type { User } from './user';

export const ACTIVITY_REACTION_TYPE_LIKE = 'like' as const;
export const ACTIVITY_REACTION_TYPE_COMMENT = 'comment' as const;

export type ActivityReactionType = typeof ACTIVITY_REACTION_TYPE_LIKE | typeof ACTIVITY_REACTION_TYPE_COMMENT;

/** A like or a comment, of a post or of a comment on it. */
export interface ActivityReaction {
  id: string;
  activityRef: string;
  /** The comment that it answers or likes. */
  parentReactionRef?: string;
  type: ActivityReactionType;
  /** In the text, an at sign and the user's id stand for a mention. */
  data: { text?: string; mentions?: { id: string; value: string }[] };
  user?: User;
  userRef: string;
  membershipRef?: string;
  createDate: string;
  childrenCounts?: { like?: number };
  /** The viewer's own. */
  ownChildren?: { like?: ActivityReaction[] };
}
