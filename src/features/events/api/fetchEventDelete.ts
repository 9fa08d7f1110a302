import { createVoidApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { FETCH_EVENT_DELETE_SUCCESS } from '@/data/store/actions/events';

export const fetchEventDelete = createVoidApiThunk({
  request: ({ eventId }: { eventId: string }) => del(path`/events/v1.0/${eventId}`),
  success: ({ eventId }) => FETCH_EVENT_DELETE_SUCCESS({ meta: { eventId } }),
});
