import { getPage } from '@/data/api/requests';
import { storeCreate } from '@/data/api/storeCreate';
import type { Activity } from '@/data/records/activity';
import { FETCH_ACTIVITY_CREATE_SUCCESS } from '@/data/store/actions/activities';

/** What somebody writes of a post; the server adds the rest. */
export type ActivityContent = Required<Pick<Activity, 'organizationRef' | 'text' | 'attachments'>>;

export const fetchActivityCreate = storeCreate({
  name: 'activity',
  recordsPath: '/activities/v1.1',
  // It begins with the newest.
  getList: ({ organizationRef }) => getPage('/activities/v1.0', { organizationRef }),
  success: FETCH_ACTIVITY_CREATE_SUCCESS,
});
