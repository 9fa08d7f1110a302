import { createApiThunk } from '@/data/api/createApiThunk';
import { get } from '@/data/api/requests';
import { FETCH_TICKETS_GET_SUCCESS } from '@/data/store/actions/support';

/** The tickets of a location: all for its administrators, their own for everybody else. */
export const fetchTicketsGet = createApiThunk({
  request: ({ organizationId }: { organizationId: string }) =>
    get('/support/v1.0/tickets', { organizationRef: organizationId }),
  success: FETCH_TICKETS_GET_SUCCESS,
  meta: ({ organizationId }) => ({ organizationId }),
});
