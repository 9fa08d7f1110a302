import { postOnce } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { Event } from '@/data/records/event';
import { FETCH_EVENT_CREATE_SUCCESS } from '@/data/store/actions/events';

export const fetchEventCreate = storeCall({
  request: ({ event }: { event: Partial<Event> }) => postOnce('/events/v1.0', { event }),
  success: FETCH_EVENT_CREATE_SUCCESS,
});
