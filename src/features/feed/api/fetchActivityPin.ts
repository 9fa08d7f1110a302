import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import { storeCallOptimistic } from '@/data/api/storeCall';
import { FETCH_ACTIVITY_PIN_SUCCESS, FETCH_ACTIVITY_UNPIN_SUCCESS } from '@/data/store/actions/activities';
import { activityGone } from './activityGone';
import { fetchActivityGet } from './fetchActivityGet';

const pinCall = (action: 'pin' | 'unpin', success: typeof FETCH_ACTIVITY_PIN_SUCCESS) =>
  storeCallOptimistic(
    {
      request: ({ activityId }: { activityId: string }) => put(path`/activities/v1.0/${activityId}/${action}`),
      success: ({ activityId }) => success({ meta: { activityId } }),
      refused: activityGone,
    },
    fetchActivityGet,
  );

/** Puts a post at the top of the location's feed, and takes it down again. */
export const fetchActivityPin = pinCall('pin', FETCH_ACTIVITY_PIN_SUCCESS);
export const fetchActivityUnpin = pinCall('unpin', FETCH_ACTIVITY_UNPIN_SUCCESS);
