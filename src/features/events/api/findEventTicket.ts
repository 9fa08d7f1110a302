import type { CreatedRecordSearch } from '@/data/api/findCreatedRecord';
import { isEquivalent } from '@/data/comparison/equivalence';
import type { EventUser } from '@/data/records/eventUser';
import { fetchEventGet } from './fetchEventGet';

export type RequestedEventTicket = Pick<EventUser, 'eventRef' | 'role' | 'userRef'>;

/** Finds the ticket that was created by a request whose response was lost. */
export const findEventTicket: CreatedRecordSearch<RequestedEventTicket, EventUser> =
  ({ eventRef: eventId, role, userRef }) =>
  async (dispatch) =>
    (await dispatch(fetchEventGet({ eventId }))).payload.eventUsers?.find(
      (found) => !found.deleteDate && found.role === role && isEquivalent(found.userRef, userRef),
    );
