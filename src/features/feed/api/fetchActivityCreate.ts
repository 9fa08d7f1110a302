import { storeCreate } from '@/data/api/storeCreate';
import type { Activity } from '@/data/records/activity';
import { FETCH_ACTIVITY_CREATE_SUCCESS } from '@/data/store/actions/activities';

/** What somebody writes of a post; the server adds the rest. */
export type ActivityContent = Required<Pick<Activity, 'organizationRef' | 'text' | 'attachments'>>;

export const fetchActivityCreate = storeCreate({
  name: 'activity',
  recordsPath: '/activities/v1.1',
  newestPath: '/activities/v1.0',
  success: FETCH_ACTIVITY_CREATE_SUCCESS,
});
