import { storeCall } from '@/data/api/storeCall';
import { FETCH_ACTIVITY_REACTION_ADD_SUCCESS } from '@/data/store/actions/activities';
import { activityGone } from './activityGone';
import { type NewLike, reactionAddRequest } from './fetchFeedReactionAdd';

/** Likes a post. */
export const fetchActivityReactionAdd = storeCall({
  request: ({ reaction }: { activityId: string; reaction: NewLike }) => reactionAddRequest(reaction),
  success: FETCH_ACTIVITY_REACTION_ADD_SUCCESS,
  refused: activityGone,
});
