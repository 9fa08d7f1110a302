import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { post } from '@/data/api/requests';
import { FETCH_EVENT_USER_CHECKIN_SUCCESS } from '@/data/store/actions/events';

export const fetchEventUserCheckIn = createApiThunk({
  request: ({ eventUserId }: { eventUserId: string }) => post(path`/event_users/v1.0/${eventUserId}/checkin`),
  success: FETCH_EVENT_USER_CHECKIN_SUCCESS,
});
