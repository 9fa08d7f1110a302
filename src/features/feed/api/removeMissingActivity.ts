import { EXCEPTION_STREAM_ACTIVITY_NOT_FOUND } from '@/data/api/exceptions';
import { ACTIVITY_DELETE } from '@/data/store/actions/activities';

/** A post that the server no longer knows leaves the store. */
export const removeMissingActivity = {
  [EXCEPTION_STREAM_ACTIVITY_NOT_FOUND]: ({ activityId }: { activityId: string }) => ACTIVITY_DELETE({ activityId }),
};
