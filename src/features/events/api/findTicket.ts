import type { FindSent } from '@/data/api/findSent';
import { isSame } from '@/data/helpers/sameness';
import type { EventUser } from '@/data/records/eventUser';
import { fetchEventGet } from './fetchEventGet';

export type SentTicket = Pick<EventUser, 'eventRef' | 'role' | 'userRef'>;

/** The ticket for which an order was sent. */
export const findTicket: FindSent<SentTicket, EventUser> =
  ({ eventRef: eventId, role, userRef }) =>
  async (dispatch) =>
    (await dispatch(fetchEventGet({ eventId }))).payload.eventUsers?.find(
      (found) => !found.deleteDate && found.role === role && isSame(found.userRef, userRef),
    );
