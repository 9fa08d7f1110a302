import { compareDates } from '@/data/comparison/sorting';
import type { ActivityReaction } from '@/data/records/activityReaction';

/** Sorts likes by date, the newest first. */
export const getSortedFeedReactions = (reactions: ActivityReaction[] = []) =>
  [...reactions].sort((one, other) => compareDates(other.createDate, one.createDate));
