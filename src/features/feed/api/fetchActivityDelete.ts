import { createOptimisticThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { FETCH_ACTIVITY_DELETE_SUCCESS } from '@/data/store/actions/activities';
import { activityNotFoundHandler } from './activityNotFoundHandler';
import { fetchActivityGet } from './fetchActivityGet';

export const fetchActivityDelete = createOptimisticThunk(
  {
    request: ({ activityId }: { activityId: string }) => del(path`/activities/v1.0/${activityId}`),
    success: ({ activityId }) => FETCH_ACTIVITY_DELETE_SUCCESS({ meta: { activityId } }),
    onErrorResponse: activityNotFoundHandler,
  },
  fetchActivityGet,
);
