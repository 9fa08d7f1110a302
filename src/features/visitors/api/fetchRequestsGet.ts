import { createApiThunk } from '@/data/api/createApiThunk';
import { get } from '@/data/api/requests';
import { FETCH_VISITORS_REQUESTS_GET_SUCCESS } from '@/data/store/actions/visitors';

/** Fetches the requests of visitors at the reception who ask for the signed-in user. */
export const fetchRequestsGet = createApiThunk({
  request: ({ organizationId }: { organizationId: string; userRef: string }) =>
    get('/visits/v1.0/requests', { organizationRef: organizationId }),
  success: FETCH_VISITORS_REQUESTS_GET_SUCCESS,
  meta: ({ organizationId, userRef }) => ({ organizationId, userRef }),
});
