import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { FETCH_EVENT_USER_GET_SUCCESS } from '@/data/store/actions/events';
import { eventUserGone } from './eventUserGone';

export const fetchEventUserGet = storeCall({
  request: ({ eventUserId }: { eventUserId: string }) => get(path`/event_users/v1.0/${eventUserId}`),
  success: FETCH_EVENT_USER_GET_SUCCESS,
  refused: eventUserGone,
});
