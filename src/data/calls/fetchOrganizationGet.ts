import { createApiThunk } from '@/data/api/createApiThunk';
import { EXCEPTION_ORGANIZATION_NOT_FOUND } from '@/data/api/exceptions';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import { FETCH_ORGANIZATION_GET_SUCCESS, ORGANIZATION_REMOVE } from '@/data/store/actions/organizations';

export const fetchOrganizationGet = createApiThunk({
  request: ({ organizationId }: { organizationId: string }) => get(path`/organizations/v1.0/${organizationId}`),
  success: FETCH_ORGANIZATION_GET_SUCCESS,
  onErrorResponse: {
    [EXCEPTION_ORGANIZATION_NOT_FOUND]: ({ organizationId }) => ORGANIZATION_REMOVE({ meta: { organizationId } }),
  },
});
