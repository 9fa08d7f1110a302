import type { ActivityReaction, ActivityReactionType } from './activityReaction';
import type { Media } from './media';
import type { User } from './user';

/** A post in the feed of a location. */
export interface Activity {
  id: string;
  organizationRef: string;
  userRef: string;
  user?: User;
  membershipRef?: string;
  createDate: string;
  /** Markdown with hashtags. May be empty if there are images. */
  text: string;
  /** Language of the text. */
  locale?: string;
  isPinned?: boolean;
  attachments?: { og?: LinkPreview; media?: Media[] };
  reactionCounts?: { [Type in ActivityReactionType]?: number };
  /** Likes and comments of the signed-in user, newest first. */
  ownReactions?: { [Type in ActivityReactionType]?: ActivityReaction[] };
}

/** Metadata of a linked web page. */
export interface LinkPreview {
  url: string;
  title: string;
  image?: string;
}
