import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { storeCallOptimistic } from '@/data/api/storeCall';
import { FETCH_ACTIVITY_DELETE_SUCCESS } from '@/data/store/actions/activities';
import { activityGone } from './activityGone';
import { fetchActivityGet } from './fetchActivityGet';

export const fetchActivityDelete = storeCallOptimistic(
  {
    request: ({ activityId }: { activityId: string }) => del(path`/activities/v1.0/${activityId}`),
    success: ({ activityId }) => FETCH_ACTIVITY_DELETE_SUCCESS({ meta: { activityId } }),
    refused: activityGone,
  },
  fetchActivityGet,
);
