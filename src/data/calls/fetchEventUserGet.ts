import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import { FETCH_EVENT_USER_GET_SUCCESS } from '@/data/store/actions/events';
import { eventTicketNotFoundHandler } from './eventTicketNotFoundHandler';

export const fetchEventUserGet = createApiThunk({
  request: ({ eventUserId }: { eventUserId: string }) => get(path`/event_users/v1.0/${eventUserId}`),
  success: FETCH_EVENT_USER_GET_SUCCESS,
  onErrorResponse: eventTicketNotFoundHandler,
});
