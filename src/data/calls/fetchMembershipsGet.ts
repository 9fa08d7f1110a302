import { createApiThunk } from '@/data/api/createApiThunk';
import { get } from '@/data/api/requests';
import { FETCH_MEMBERSHIPS_GET_SUCCESS } from '@/data/store/actions/memberships';

export const fetchMembershipsGet = createApiThunk({
  request: ({ organizationId }: { organizationId: string }) =>
    get('/memberships/v1.4', { organizationRef: organizationId }),
  success: FETCH_MEMBERSHIPS_GET_SUCCESS,
  meta: ({ organizationId }) => ({ organizationId }),
});
