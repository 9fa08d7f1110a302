import { createOptimisticThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { FETCH_TICKET_COMMENT_DELETE_SUCCESS } from '@/data/store/actions/support';
import { fetchTicketGet } from './fetchTicketGet';

export const fetchTicketCommentDelete = createOptimisticThunk(
  {
    request: ({ activityId }: { activityId: string; ticketId: string }) =>
      del(path`/support/v1.0/tickets/comment/${activityId}`),
    success: (meta) => FETCH_TICKET_COMMENT_DELETE_SUCCESS({ meta }),
  },
  fetchTicketGet,
);
