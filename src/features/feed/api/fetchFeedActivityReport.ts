import { sendRequest } from '@/data/api/fetchJson';
import { path } from '@/data/api/path';
import { post } from '@/data/api/requests';

/** Asks the location's administrators to look at a post. */
export const fetchFeedActivityReport = ({ activityId }: { activityId: string }) =>
  sendRequest(post(path`/activities/v1.1/${activityId}/report`));
