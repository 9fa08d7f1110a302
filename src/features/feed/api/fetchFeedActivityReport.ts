import { sendRequest } from '@/data/api/fetchJson';
import { path } from '@/data/api/path';
import { post } from '@/data/api/requests';

/** Reports a post to the administrators of the location. */
export const fetchFeedActivityReport = ({ activityId }: { activityId: string }) =>
  sendRequest(post(path`/activities/v1.1/${activityId}/report`));
