import { storeCall } from '@/data/api/storeCall';
import type { Intention } from '@/data/records/intention';
import { FETCH_ACTIVITY_REACTION_ADD_SUCCESS } from '@/data/store/actions/activities';
import { activityGone } from './activityGone';
import { type NewReaction, reactionAddRequest } from './fetchFeedReactionAdd';

/** A like of a post, or a comment on it. */
export const fetchActivityReactionAdd = storeCall({
  request: ({ activityId: _, ...sent }: { activityId: string; reaction: NewReaction; intention?: Intention }) =>
    reactionAddRequest(sent),
  success: FETCH_ACTIVITY_REACTION_ADD_SUCCESS,
  meta: ({ activityId }) => ({ activityId }),
  refused: activityGone,
});
