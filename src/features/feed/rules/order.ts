import { compareDates } from '@/data/comparison/sorting';
import type { ActivityReaction } from '@/data/records/activityReaction';

/** Sorts likes by date, the newest first. */
export const getSortedFeedReactions = (reactions: ActivityReaction[] = []) =>
  [...reactions].sort((one, other) => compareDates(other.createDate, one.createDate));

/** Sorts comments by date, the oldest first. */
export const getSortedComments = (comments: ActivityReaction[] = []) =>
  [...comments].sort((one, other) => compareDates(one.createDate, other.createDate));
