import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import { eventTicketNotFoundHandler } from '@/data/calls/eventTicketNotFoundHandler';
import type { EventUser } from '@/data/records/eventUser';
import { FETCH_EVENT_USER_UPDATE_SUCCESS } from '@/data/store/actions/events';

/** Updates a ticket. Needs only the changed fields. */
export const fetchEventUserUpdate = createApiThunk({
  request: ({ eventUser, eventUserId }: { eventUser: Partial<EventUser>; eventUserId: string }) =>
    put(path`/event_users/v1.0/${eventUserId}`, { eventUser }),
  success: FETCH_EVENT_USER_UPDATE_SUCCESS,
  onErrorResponse: eventTicketNotFoundHandler,
});
