import { EXCEPTION_STREAM_ACTIVITY_NOT_FOUND } from '@/data/api/exceptions';
import { ACTIVITY_DELETE } from '@/data/store/actions/activities';

/** Removes a post from the store if the server can't find it any more. */
export const activityNotFoundHandler = {
  [EXCEPTION_STREAM_ACTIVITY_NOT_FOUND]: ({ activityId }: { activityId: string }) => ACTIVITY_DELETE({ activityId }),
};
