import { createNewRecordThunk } from '@/data/api/createNewRecordThunk';
import type { Ticket } from '@/data/records/ticket';
import { FETCH_TICKET_CREATE_SUCCESS } from '@/data/store/actions/support';

export const fetchTicketCreate = createNewRecordThunk<'ticket', Ticket>({
  name: 'ticket',
  recordsPath: '/support/v1.0/tickets',
  success: FETCH_TICKET_CREATE_SUCCESS,
  changeable: [],
});
