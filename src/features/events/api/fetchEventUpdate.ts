import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import type { Event } from '@/data/records/event';
import { FETCH_EVENT_UPDATE_SUCCESS } from '@/data/store/actions/events';

/** Updates an event. Needs the whole record. If `imageKey` is null, the server removes the image. */
export const fetchEventUpdate = createApiThunk({
  request: ({ event, eventId }: { event: Partial<Event>; eventId: string }) =>
    put(path`/events/v1.0/${eventId}`, { event }),
  success: FETCH_EVENT_UPDATE_SUCCESS,
});
