import { createApiThunk } from '@/data/api/createApiThunk';
import { get } from '@/data/api/requests';
import { FETCH_VISITORS_VISITS_GET_SUCCESS } from '@/data/store/actions/visitors';

/** Fetches the visits whose host is the signed-in user. */
export const fetchVisitsGet = createApiThunk({
  request: ({ organizationId }: { organizationId: string; userRef: string }) =>
    get('/visits/v1.0', { organizationRef: organizationId }),
  success: FETCH_VISITORS_VISITS_GET_SUCCESS,
  meta: ({ organizationId, userRef }) => ({ organizationId, userRef }),
});
