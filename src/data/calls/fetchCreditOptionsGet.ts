import { createApiThunk } from '@/data/api/createApiThunk';
import { get } from '@/data/api/requests';
import { FETCH_CREDIT_OPTIONS_GET_SUCCESS } from '@/data/store/actions/creditOptions';

export const fetchCreditOptionsGet = createApiThunk({
  request: ({ organizationId }: { organizationId: string }) =>
    get('/credit_options/v1.0', { organizationRef: organizationId }),
  success: FETCH_CREDIT_OPTIONS_GET_SUCCESS,
  meta: ({ organizationId }) => ({ organizationId }),
});
