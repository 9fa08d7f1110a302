import { createNewRecordThunk } from '@/data/api/createNewRecordThunk';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import type { TicketActivity } from '@/data/records/ticketActivity';
import { FETCH_TICKET_COMMENT_CREATE_SUCCESS } from '@/data/store/actions/support';

/** Creates a comment on a ticket, with either a text or the key of an uploaded image or video. */
export const fetchTicketCommentCreate = createNewRecordThunk<'activity', TicketActivity & { mediaKey?: string }>({
  name: 'activity',
  recordsPath: '/support/v1.0/tickets/comment',
  getList: ({ ticketRef = '' }) => get(path`/support/v1.0/tickets/${ticketRef}`),
  success: FETCH_TICKET_COMMENT_CREATE_SUCCESS,
  changeable: [],
});
