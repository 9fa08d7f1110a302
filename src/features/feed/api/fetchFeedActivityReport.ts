import { path } from '@/data/api/path';
import { plainCallDone } from '@/data/api/plainCall';
import { post } from '@/data/api/requests';

/** Asks the location's administrators to look at a post. */
export const fetchFeedActivityReport = ({ activityId }: { activityId: string }) =>
  plainCallDone(post(path`/activities/v1.1/${activityId}/report`));
