import { storeCallDone } from '@/data/api/storeCall';
import type { ActivityReactionType } from '@/data/records/activityReaction';
import { FETCH_ACTIVITY_REACTION_REMOVE_SUCCESS } from '@/data/store/actions/activities';
import { reactionDeleteRequest } from './fetchFeedReactionDelete';

interface ReactionOfActivity {
  activityId: string;
  reactionId: string;
  reactionKind: ActivityReactionType;
}

export const fetchActivityReactionRemove = storeCallDone({
  request: ({ reactionId }: ReactionOfActivity) => reactionDeleteRequest({ reactionId }),
  success: (meta) => FETCH_ACTIVITY_REACTION_REMOVE_SUCCESS({ meta }),
});
