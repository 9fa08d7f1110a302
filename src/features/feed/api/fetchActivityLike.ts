import { withOptimisticUpdate } from '@/data/api/createApiThunk';
import { ACTIVITY_REACTION_TYPE_LIKE } from '@/data/records/activityReaction';
import {
  FETCH_ACTIVITY_REACTION_ADD_SUCCESS,
  FETCH_ACTIVITY_REACTION_REMOVE_SUCCESS,
} from '@/data/store/actions/activities';
import { fetchActivityGet } from './fetchActivityGet';
import { fetchActivityReactionAdd } from './fetchActivityReactionAdd';
import { fetchActivityReactionRemove } from './fetchActivityReactionRemove';

type ActivityIdArgs = { activityId: string };
type RemoveLikeArgs = ActivityIdArgs & { reactionId: string };

const createLikeReaction = ({ activityId }: ActivityIdArgs) => ({
  activityRef: activityId,
  data: {},
  type: ACTIVITY_REACTION_TYPE_LIKE,
});
const createLikeRemoval = (like: RemoveLikeArgs) => ({ ...like, reactionKind: ACTIVITY_REACTION_TYPE_LIKE });

export const fetchActivityLikeAdd = withOptimisticUpdate(
  (of: ActivityIdArgs) =>
    FETCH_ACTIVITY_REACTION_ADD_SUCCESS({
      payload: { reaction: { ...createLikeReaction(of), id: '', userRef: '', createDate: '' } },
    }),
  (of) => fetchActivityReactionAdd({ ...of, reaction: createLikeReaction(of) }),
  fetchActivityGet,
);

export const fetchActivityLikeRemove = withOptimisticUpdate(
  (like: RemoveLikeArgs) => FETCH_ACTIVITY_REACTION_REMOVE_SUCCESS({ meta: createLikeRemoval(like) }),
  (like) => fetchActivityReactionRemove(createLikeRemoval(like)),
  fetchActivityGet,
);
