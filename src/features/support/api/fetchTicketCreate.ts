import { storeCreate } from '@/data/api/storeCreate';
import type { Ticket } from '@/data/records/ticket';
import { FETCH_TICKET_CREATE_SUCCESS } from '@/data/store/actions/support';

export const fetchTicketCreate = storeCreate<'ticket', Ticket>({
  name: 'ticket',
  recordsPath: '/support/v1.0/tickets',
  success: FETCH_TICKET_CREATE_SUCCESS,
  changeable: [],
});
