import { createApiThunk } from '@/data/api/createApiThunk';
import { FETCH_ACTIVITY_REACTION_ADD_SUCCESS } from '@/data/store/actions/activities';
import { activityNotFoundHandler } from './activityNotFoundHandler';
import { createReactionAddRequest, type NewLike } from './fetchFeedReactionAdd';

/** Likes a post. */
export const fetchActivityReactionAdd = createApiThunk({
  request: ({ reaction }: { activityId: string; reaction: NewLike }) => createReactionAddRequest(reaction),
  success: FETCH_ACTIVITY_REACTION_ADD_SUCCESS,
  onErrorResponse: activityNotFoundHandler,
});
