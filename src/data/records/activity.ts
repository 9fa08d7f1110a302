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
  /** Markdown, with the hashtags inside; may be empty beside pictures. */
  text: string;
  /** Language of the text. */
  locale?: string;
  isPinned?: boolean;
  attachments?: { og?: LinkPreview; media?: Media[] };
  reactionCounts?: { [Type in ActivityReactionType]?: number };
  /** The viewer's own, the newest first. */
  ownReactions?: { [Type in ActivityReactionType]?: ActivityReaction[] };
}

/** What a linked page says about itself. */
export interface LinkPreview {
  url: string;
  title: string;
  image?: string;
}
