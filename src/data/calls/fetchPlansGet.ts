import { createApiThunk } from '@/data/api/createApiThunk';
import { get } from '@/data/api/requests';
import { FETCH_PLANS_GET_SUCCESS } from '@/data/store/actions/plans';

export const fetchPlansGet = createApiThunk({
  request: ({ organizationId }: { organizationId: string }) => get('/plans/v1.0', { organizationRef: organizationId }),
  success: FETCH_PLANS_GET_SUCCESS,
  meta: ({ organizationId }) => ({ organizationId }),
});
