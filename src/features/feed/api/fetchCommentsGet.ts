import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import { ACTIVITY_REACTION_TYPE_COMMENT } from '@/data/records/activityReaction';
import { FETCH_COMMENTS_GET_SUCCESS } from '@/data/store/actions/activities';

/** Fetches all comments on a post. */
export const fetchCommentsGet = createApiThunk({
  request: ({ activityId }: { activityId: string }) =>
    get(path`/activities/v1.0/${activityId}/reactions`, { type: ACTIVITY_REACTION_TYPE_COMMENT }),
  success: FETCH_COMMENTS_GET_SUCCESS,
  meta: ({ activityId }) => ({ activityId }),
});
