import { EXCEPTION_EVENT_USER_IS_MISSING } from '@/data/api/exceptions';
import { EVENT_USER_DELETE } from '@/data/store/actions/events';

/** A ticket that the server no longer knows leaves the store. */
export const removeMissingTicket = {
  [EXCEPTION_EVENT_USER_IS_MISSING]: ({ eventUserId }: { eventUserId: string }) => EVENT_USER_DELETE({ eventUserId }),
};
