import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import { FETCH_ACTIVITY_GET_SUCCESS } from '@/data/store/actions/activities';
import { activityNotFoundHandler } from './activityNotFoundHandler';

export const fetchActivityGet = createApiThunk({
  request: ({ activityId }: { activityId: string }) => get(path`/activities/v1.0/${activityId}`),
  success: FETCH_ACTIVITY_GET_SUCCESS,
  onErrorResponse: activityNotFoundHandler,
});
