import { postOnce } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { Intention } from '@/data/records/intention';
import { FETCH_TICKET_COMMENT_CREATE_SUCCESS } from '@/data/store/actions/support';

/** A text, or the key of an uploaded picture or video. */
export type NewTicketComment = { ticketRef: string } & ({ text: string } | { mediaKey: string });

export const fetchTicketCommentCreate = storeCall({
  request: ({ activity, intention }: { activity: NewTicketComment; intention: Intention }) =>
    postOnce('/support/v1.0/tickets/comment', { activity }, intention),
  success: FETCH_TICKET_COMMENT_CREATE_SUCCESS,
});
