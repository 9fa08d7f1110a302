import { showAtOnce } from '@/data/api/storeCall';
import { ACTIVITY_REACTION_TYPE_LIKE } from '@/data/records/activityReaction';
import {
  FETCH_ACTIVITY_REACTION_ADD_SUCCESS,
  FETCH_ACTIVITY_REACTION_REMOVE_SUCCESS,
} from '@/data/store/actions/activities';
import { fetchActivityGet } from './fetchActivityGet';
import { fetchActivityReactionAdd } from './fetchActivityReactionAdd';
import { fetchActivityReactionRemove } from './fetchActivityReactionRemove';

type OfActivity = { activityId: string };
type OwnLike = OfActivity & { reactionId: string };

const getLike = ({ activityId }: OfActivity) => ({
  activityRef: activityId,
  data: {},
  type: ACTIVITY_REACTION_TYPE_LIKE,
});
const getRemoval = (like: OwnLike) => ({ ...like, reactionKind: ACTIVITY_REACTION_TYPE_LIKE });

export const fetchActivityLikeAdd = showAtOnce(
  (of: OfActivity) =>
    FETCH_ACTIVITY_REACTION_ADD_SUCCESS({
      payload: { reaction: { ...getLike(of), id: '', userRef: '', createDate: '' } },
    }),
  (of) => fetchActivityReactionAdd({ ...of, reaction: getLike(of) }),
  fetchActivityGet,
);

export const fetchActivityLikeRemove = showAtOnce(
  (like: OwnLike) => FETCH_ACTIVITY_REACTION_REMOVE_SUCCESS({ meta: getRemoval(like) }),
  (like) => fetchActivityReactionRemove(getRemoval(like)),
  fetchActivityGet,
);
