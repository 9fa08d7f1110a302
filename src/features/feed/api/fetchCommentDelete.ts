import { withOptimisticUpdate } from '@/data/api/createApiThunk';
import { FETCH_ACTIVITY_REACTION_REMOVE_SUCCESS } from '@/data/store/actions/activities';
import { fetchActivityGet } from './fetchActivityGet';
import { fetchActivityReactionRemove, type RemoveReactionArgs } from './fetchActivityReactionRemove';
import { fetchCommentsGet } from './fetchCommentsGet';

export const fetchCommentDelete = withOptimisticUpdate(
  (meta: RemoveReactionArgs) => FETCH_ACTIVITY_REACTION_REMOVE_SUCCESS({ meta }),
  fetchActivityReactionRemove,
  // The post contains the number of its comments.
  (of) => (dispatch) => Promise.all([dispatch(fetchActivityGet(of)), dispatch(fetchCommentsGet(of))]),
);
