import { createNewRecordThunk } from '@/data/api/createNewRecordThunk';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import { ACTIVITY_REACTION_TYPE_COMMENT } from '@/data/records/activityReaction';
import { FETCH_ACTIVITY_REACTION_ADD_SUCCESS } from '@/data/store/actions/activities';

/** Creates a comment on a post, or a reply to another comment. */
export const fetchCommentCreate = createNewRecordThunk({
  name: 'reaction',
  recordsPath: '/reactions/v1.0',
  getList: ({ activityRef = '' }) =>
    get(path`/activities/v1.0/${activityRef}/reactions`, { type: ACTIVITY_REACTION_TYPE_COMMENT }),
  success: FETCH_ACTIVITY_REACTION_ADD_SUCCESS,
  changeable: [],
});
