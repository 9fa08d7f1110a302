import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import { withOptimisticUpdate } from '@/data/api/createApiThunk';
import { ACTIVITY_REACTION_TYPE_LIKE } from '@/data/records/activityReaction';
import {
  FETCH_ACTIVITY_REACTION_ADD_SUCCESS,
  FETCH_ACTIVITY_REACTION_REMOVE_SUCCESS,
} from '@/data/store/actions/activities';
import { getConfirmedState } from '@/data/store/changes';
import type { RootState } from '@/data/store/rootReducer';
import { fetchActivityGet } from './fetchActivityGet';
import { fetchActivityReactionAdd } from './fetchActivityReactionAdd';
import { fetchActivityReactionRemove } from './fetchActivityReactionRemove';
import { fetchCommentsGet } from './fetchCommentsGet';

interface LikeArgs {
  organizationId: string;
  activityId: string;
  /** Set to like a comment on the post instead. */
  commentId?: string;
}

const LIKE_DEBOUNCE = 200;

function findOwnLike({ activitiesReducers }: RootState, { activityId, commentId }: LikeArgs) {
  const { activities, comments } = activitiesReducers;
  const own = commentId
    ? comments.find(({ id }) => id === commentId)?.ownChildren
    : activities.find(({ id }) => id === activityId)?.ownReactions;
  return own?.like?.at(-1);
}

const createLike = ({ activityId, commentId }: LikeArgs) => ({
  activityRef: activityId,
  data: {},
  parentReactionRef: commentId,
  type: ACTIVITY_REACTION_TYPE_LIKE,
});
const createRemoval = ({ activityId, commentId }: LikeArgs, reactionId: string) => ({
  activityId,
  parentReactionRef: commentId,
  reactionId,
  reactionKind: ACTIVITY_REACTION_TYPE_LIKE,
});

/**
 * Likes a post or comment, or removes the user's like. Each tap is shown immediately. The request is sent after a
 * moment, unless the user has undone the change by then.
 */
export const toggleLike = withOptimisticUpdate(
  (of: LikeArgs, shown) =>
    findOwnLike(shown, of)
      ? FETCH_ACTIVITY_REACTION_REMOVE_SUCCESS({ meta: createRemoval(of, '') })
      : FETCH_ACTIVITY_REACTION_ADD_SUCCESS({
          payload: { reaction: { ...createLike(of), id: '', userRef: '', createDate: '' } },
        }),
  (of) => async (dispatch, getState) => {
    await new Promise((resolve) => setTimeout(resolve, LIKE_DEBOUNCE));
    const like = findOwnLike(getConfirmedState(getState()), of);
    const isLiked = Boolean(findOwnLike(getState(), of));
    if (isLiked === Boolean(like)) return;
    if (like) await dispatch(fetchActivityReactionRemove(createRemoval(of, like.id)));
    else await dispatch(fetchActivityReactionAdd({ activityId: of.activityId, reaction: createLike(of) }));
    const { organizationId, activityId, commentId } = of;
    if (!commentId)
      trackAmplitudeEvent(isLiked ? 'Feed Activity Like Added' : 'Feed Activity Like Removed', {
        activityId,
        organizationId,
      });
  },
  (of) => (dispatch) => dispatch<Promise<unknown>>(of.commentId ? fetchCommentsGet(of) : fetchActivityGet(of)),
);
