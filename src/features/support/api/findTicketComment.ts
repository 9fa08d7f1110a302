import { findSentIn } from '@/data/api/findSent';
import { isSameId } from '@/data/helpers/ids';
import { isSame } from '@/data/helpers/sameness';
import { TICKET_ACTIVITY_TYPE_COMMENT, type TicketActivity } from '@/data/records/ticketActivity';
import type { NewTicketComment } from './fetchTicketCommentCreate';
import { fetchTicketGet } from './fetchTicketGet';

/** The comment that was sent. A picture has another address by then: the first one since is it. */
export const findTicketComment = findSentIn<NewTicketComment, TicketActivity>(
  ({ ticketRef: ticketId }, { userRef }) =>
    async (dispatch) =>
      (await dispatch(fetchTicketGet({ ticketId }))).payload.activities.filter(
        (activity) => activity.type === TICKET_ACTIVITY_TYPE_COMMENT && isSameId(activity.userRef, userRef),
      ),
  ({ media, text }, sent) => ('text' in sent ? isSame(text, sent.text) : Boolean(media)),
);
