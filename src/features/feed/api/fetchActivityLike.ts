import { withOptimisticUpdate } from '@/data/api/createApiThunk';
import { ACTIVITY_REACTION_TYPE_LIKE } from '@/data/records/activityReaction';
import {
  FETCH_ACTIVITY_REACTION_ADD_SUCCESS,
  FETCH_ACTIVITY_REACTION_REMOVE_SUCCESS,
} from '@/data/store/actions/activities';
import { getConfirmedState } from '@/data/store/changes';
import { fetchActivityGet } from './fetchActivityGet';
import { fetchActivityReactionAdd } from './fetchActivityReactionAdd';
import { fetchActivityReactionRemove } from './fetchActivityReactionRemove';

type ActivityIdArgs = { activityId: string };

const createLikeReaction = ({ activityId }: ActivityIdArgs) => ({
  activityRef: activityId,
  data: {},
  type: ACTIVITY_REACTION_TYPE_LIKE,
});
const createLikeRemoval = ({ activityId }: ActivityIdArgs, reactionId: string) => ({
  activityId,
  reactionId,
  reactionKind: ACTIVITY_REACTION_TYPE_LIKE,
});

export const fetchActivityLikeAdd = withOptimisticUpdate(
  (of: ActivityIdArgs) =>
    FETCH_ACTIVITY_REACTION_ADD_SUCCESS({
      payload: { reaction: { ...createLikeReaction(of), id: '', userRef: '', createDate: '' } },
    }),
  (of) => fetchActivityReactionAdd({ ...of, reaction: createLikeReaction(of) }),
  fetchActivityGet,
);

/** Removes the user's like. Only reads its id when the request is sent, because an earlier call may still be adding it. */
export const fetchActivityLikeRemove = withOptimisticUpdate(
  (of: ActivityIdArgs) => FETCH_ACTIVITY_REACTION_REMOVE_SUCCESS({ meta: createLikeRemoval(of, '') }),
  (of) => async (dispatch, getState) => {
    const { activities } = getConfirmedState(getState()).activitiesReducers;
    const like = activities.find(({ id }) => id === of.activityId)?.ownReactions?.like?.at(-1);
    if (like) await dispatch(fetchActivityReactionRemove(createLikeRemoval(of, like.id)));
  },
  fetchActivityGet,
);
