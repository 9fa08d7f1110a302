import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { postIdempotent } from '@/data/api/requests';
import { FETCH_EVENT_DUPLICATE_SUCCESS } from '@/data/store/actions/events';

/** Duplicates an event. The response contains the copy. */
export const fetchEventDuplicate = createApiThunk({
  request: ({ eventId }: { eventId: string }) => postIdempotent(path`/events/v1.0/${eventId}/copy`),
  success: FETCH_EVENT_DUPLICATE_SUCCESS,
});
