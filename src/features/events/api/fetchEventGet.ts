import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import { FETCH_EVENT_DELETE_SUCCESS, FETCH_EVENT_GET_SUCCESS } from '@/data/store/actions/events';

/** Fetches an event with its hosts and attendees, as far as the viewer has permission to see them. */
export const fetchEventGet = createApiThunk({
  request: ({ eventId }: { eventId: string }) => get(path`/events/v1.0/${eventId}`),
  success: FETCH_EVENT_GET_SUCCESS,
  onErrorResponse: { 404: ({ eventId }) => FETCH_EVENT_DELETE_SUCCESS({ meta: { eventId } }) },
});
