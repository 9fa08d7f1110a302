import { createOptimisticThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import { FETCH_ACTIVITY_PIN_SUCCESS, FETCH_ACTIVITY_UNPIN_SUCCESS } from '@/data/store/actions/activities';
import { activityNotFoundHandler } from './activityNotFoundHandler';
import { fetchActivityGet } from './fetchActivityGet';

const createPinThunk = (action: 'pin' | 'unpin', success: typeof FETCH_ACTIVITY_PIN_SUCCESS) =>
  createOptimisticThunk(
    {
      request: ({ activityId }: { activityId: string }) => put(path`/activities/v1.0/${activityId}/${action}`),
      success: ({ activityId }) => success({ meta: { activityId } }),
      onErrorResponse: activityNotFoundHandler,
    },
    fetchActivityGet,
  );

/** Pins a post to the top of the location's feed. */
export const fetchActivityPin = createPinThunk('pin', FETCH_ACTIVITY_PIN_SUCCESS);
export const fetchActivityUnpin = createPinThunk('unpin', FETCH_ACTIVITY_UNPIN_SUCCESS);
