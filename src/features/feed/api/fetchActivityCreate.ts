import { postOnce } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { Activity } from '@/data/records/activity';
import { FETCH_ACTIVITY_CREATE_SUCCESS } from '@/data/store/actions/activities';

/** What somebody writes of a post; the server adds the rest. */
export type ActivityContent = Required<Pick<Activity, 'text' | 'attachments'>>;

export const fetchActivityCreate = storeCall({
  request: ({ activity }: { activity: ActivityContent & Pick<Activity, 'organizationRef'> }) =>
    postOnce('/activities/v1.1', { activity }),
  success: FETCH_ACTIVITY_CREATE_SUCCESS,
});
