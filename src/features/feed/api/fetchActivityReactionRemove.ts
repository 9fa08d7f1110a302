import { createVoidApiThunk } from '@/data/api/createApiThunk';
import type { ActivityReactionType } from '@/data/records/activityReaction';
import { FETCH_ACTIVITY_REACTION_REMOVE_SUCCESS } from '@/data/store/actions/activities';
import { createReactionDeleteRequest } from './fetchFeedReactionDelete';

interface RemoveReactionArgs {
  activityId: string;
  reactionId: string;
  reactionKind: ActivityReactionType;
}

export const fetchActivityReactionRemove = createVoidApiThunk({
  request: ({ reactionId }: RemoveReactionArgs) => createReactionDeleteRequest({ reactionId }),
  success: (meta) => FETCH_ACTIVITY_REACTION_REMOVE_SUCCESS({ meta }),
});
