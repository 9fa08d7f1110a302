import { createOptimisticThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { FETCH_ACTIVITY_DELETE_SUCCESS } from '@/data/store/actions/activities';
import { fetchActivityGet } from './fetchActivityGet';
import { missingActivityHandler } from './missingActivityHandler';

export const fetchActivityDelete = createOptimisticThunk(
  {
    request: ({ activityId }: { activityId: string }) => del(path`/activities/v1.0/${activityId}`),
    success: ({ activityId }) => FETCH_ACTIVITY_DELETE_SUCCESS({ meta: { activityId } }),
    onErrorResponse: missingActivityHandler,
  },
  fetchActivityGet,
);
