import { createApiThunk } from '@/data/api/createApiThunk';
import { post } from '@/data/api/requests';
import type { ActivityReaction } from '@/data/records/activityReaction';
import { FETCH_ACTIVITY_REACTION_ADD_SUCCESS } from '@/data/store/actions/activities';
import { activityNotFoundHandler } from './activityNotFoundHandler';

interface AddReactionArgs {
  activityId: string;
  reaction: Pick<ActivityReaction, 'activityRef' | 'data' | 'parentReactionRef' | 'type'>;
}

/** Likes a post or comment. Needs no idempotency key: a user can like something only once. */
export const fetchActivityReactionAdd = createApiThunk({
  request: ({ reaction }: AddReactionArgs) => post('/reactions/v1.0', { reaction }),
  success: FETCH_ACTIVITY_REACTION_ADD_SUCCESS,
  onErrorResponse: activityNotFoundHandler,
});
