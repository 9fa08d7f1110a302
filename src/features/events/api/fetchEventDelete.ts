import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { storeCallDone } from '@/data/api/storeCall';
import { FETCH_EVENT_DELETE_SUCCESS } from '@/data/store/actions/events';

export const fetchEventDelete = storeCallDone({
  request: ({ eventId }: { eventId: string }) => del(path`/events/v1.0/${eventId}`),
  success: ({ eventId }) => FETCH_EVENT_DELETE_SUCCESS({ meta: { eventId } }),
});
