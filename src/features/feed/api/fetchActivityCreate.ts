import { createNewRecordThunk } from '@/data/api/createNewRecordThunk';
import { getSinglePage } from '@/data/api/requests';
import type { Activity } from '@/data/records/activity';
import { FETCH_ACTIVITY_CREATE_SUCCESS } from '@/data/store/actions/activities';

/** Fields of a new post that the client sends. */
export type NewActivity = Required<Pick<Activity, 'organizationRef' | 'text' | 'attachments'>>;

export const fetchActivityCreate = createNewRecordThunk({
  name: 'activity',
  recordsPath: '/activities/v1.1',
  // The first page is enough, as it contains the newest posts.
  getList: ({ organizationRef }) => getSinglePage('/activities/v1.0', { organizationRef }),
  success: FETCH_ACTIVITY_CREATE_SUCCESS,
});
