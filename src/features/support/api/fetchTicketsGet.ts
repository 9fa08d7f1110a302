import { createApiThunk } from '@/data/api/createApiThunk';
import { get } from '@/data/api/requests';
import { FETCH_TICKETS_GET_SUCCESS } from '@/data/store/actions/support';

/** Fetches the tickets of a location. Only administrators get those of other users. */
export const fetchTicketsGet = createApiThunk({
  request: ({ organizationId }: { organizationId: string }) =>
    get('/support/v1.0/tickets', { organizationRef: organizationId }),
  success: FETCH_TICKETS_GET_SUCCESS,
  meta: ({ organizationId }) => ({ organizationId }),
});
