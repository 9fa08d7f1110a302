import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { Activity } from '@/data/records/activity';
import { FETCH_ACTIVITY_UPDATE_SUCCESS } from '@/data/store/actions/activities';

export const fetchActivityUpdate = storeCall({
  request: ({ activity }: { activity: Activity }) => put(path`/activities/v1.1/${activity.id}`, { activity }),
  success: FETCH_ACTIVITY_UPDATE_SUCCESS,
});
