import { EXCEPTION_EVENT_USER_IS_MISSING } from '@/data/api/exceptions';
import { EVENT_USER_DELETE } from '@/data/store/actions/events';

/** Removes a ticket from the store if the server responds that it doesn't exist. */
export const eventTicketNotFoundHandler = {
  [EXCEPTION_EVENT_USER_IS_MISSING]: ({ eventUserId }: { eventUserId: string }) => EVENT_USER_DELETE({ eventUserId }),
};
