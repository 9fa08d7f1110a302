import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import type { Activity } from '@/data/records/activity';
import { FETCH_ACTIVITY_UPDATE_SUCCESS } from '@/data/store/actions/activities';

export const fetchActivityUpdate = createApiThunk({
  request: ({ activity }: { activity: Activity }) => put(path`/activities/v1.1/${activity.id}`, { activity }),
  success: FETCH_ACTIVITY_UPDATE_SUCCESS,
});
