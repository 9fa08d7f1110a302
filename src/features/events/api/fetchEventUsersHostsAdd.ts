import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import type { EventUser } from '@/data/records/eventUser';
import { FETCH_EVENT_USERS_HOSTS_ADD_SUCCESS } from '@/data/store/actions/events';

interface NewHosts {
  eventId: string;
  eventUsers: Pick<EventUser, 'role' | 'userRef'>[];
  organizationId: string;
}

/** Adds hosts to an event. The response contains all hosts and attendees. */
export const fetchEventUsersHostsAdd = createApiThunk({
  request: ({ eventId, ...hosts }: NewHosts) => put(path`/events/v1.0/${eventId}/hosts`, hosts),
  success: FETCH_EVENT_USERS_HOSTS_ADD_SUCCESS,
  meta: ({ eventId }) => ({ eventId }),
});
