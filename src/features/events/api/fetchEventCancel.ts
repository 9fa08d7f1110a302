import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import { FETCH_EVENT_CANCEL_SUCCESS } from '@/data/store/actions/events';

/** Cancels an event. It stays visible, but nobody can join it any more. */
export const fetchEventCancel = createApiThunk({
  request: ({ eventId }: { eventId: string }) => put(path`/events/v1.0/${eventId}/cancel`),
  success: FETCH_EVENT_CANCEL_SUCCESS,
});
