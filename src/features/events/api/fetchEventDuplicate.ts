import { path } from '@/data/api/path';
import { postOnce } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { FETCH_EVENT_DUPLICATE_SUCCESS } from '@/data/store/actions/events';

/** The answer holds the copy. */
export const fetchEventDuplicate = storeCall({
  request: ({ eventId }: { eventId: string }) => postOnce(path`/events/v1.0/${eventId}/copy`),
  success: FETCH_EVENT_DUPLICATE_SUCCESS,
});
