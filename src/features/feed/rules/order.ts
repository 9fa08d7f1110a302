import { compareDates } from '@/data/comparison/sorting';
import type { ActivityReaction } from '@/data/records/activityReaction';

/** Likes are read from the newest on. */
export const getSortedFeedReactions = (reactions: ActivityReaction[] = []) =>
  [...reactions].sort((one, other) => compareDates(other.createDate, one.createDate));

/** Comments are read like a conversation. */
export const getSortedComments = (comments: ActivityReaction[] = []) =>
  [...comments].sort((one, other) => compareDates(one.createDate, other.createDate));
