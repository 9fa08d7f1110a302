import { createApiThunk } from '@/data/api/createApiThunk';
import { get } from '@/data/api/requests';
import { FETCH_DESKS_GET_SUCCESS } from '@/data/store/actions/desks';

export const fetchDesksGet = createApiThunk({
  request: ({ organizationId }: { organizationId: string }) => get('/desks/v1.1', { organizationRef: organizationId }),
  success: FETCH_DESKS_GET_SUCCESS,
  meta: ({ organizationId }) => ({ organizationId }),
});
