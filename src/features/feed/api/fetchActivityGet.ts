import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { FETCH_ACTIVITY_GET_SUCCESS } from '@/data/store/actions/activities';
import { activityGone } from './activityGone';

export const fetchActivityGet = storeCall({
  request: ({ activityId }: { activityId: string }) => get(path`/activities/v1.0/${activityId}`),
  success: FETCH_ACTIVITY_GET_SUCCESS,
  refused: activityGone,
});
