import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { eventTicketNotFoundHandler } from '@/data/calls/eventTicketNotFoundHandler';
import { FETCH_EVENT_USER_DELETE_SUCCESS } from '@/data/store/actions/events';

/** Cancels a ticket. The response contains the refund. */
export const fetchEventUserDelete = createApiThunk({
  request: ({ eventUserId }: { eventUserId: string }) => del(path`/event_users/v1.0/${eventUserId}`),
  success: FETCH_EVENT_USER_DELETE_SUCCESS,
  meta: ({ eventUserId }) => ({ eventUserId }),
  onErrorResponse: eventTicketNotFoundHandler,
});
