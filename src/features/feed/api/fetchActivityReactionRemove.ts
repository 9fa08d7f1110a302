import { createVoidApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { FETCH_ACTIVITY_REACTION_REMOVE_SUCCESS } from '@/data/store/actions/activities';

export type RemoveReactionArgs = Parameters<typeof FETCH_ACTIVITY_REACTION_REMOVE_SUCCESS>[0]['meta'];

/** Removes a like or comment. See `toggleLike` and `fetchCommentDelete`. */
export const fetchActivityReactionRemove = createVoidApiThunk({
  request: ({ reactionId }: RemoveReactionArgs) => del(path`/reactions/v1.0/${reactionId}`),
  success: (meta) => FETCH_ACTIVITY_REACTION_REMOVE_SUCCESS({ meta }),
});
