import { EXCEPTION_ORGANIZATION_NOT_FOUND } from '@/data/api/exceptions';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { FETCH_ORGANIZATION_GET_SUCCESS, ORGANIZATION_REMOVE } from '@/data/store/actions/organizations';

export const fetchOrganizationGet = storeCall({
  request: ({ organizationId }: { organizationId: string }) => get(path`/organizations/v1.0/${organizationId}`),
  success: FETCH_ORGANIZATION_GET_SUCCESS,
  refused: {
    [EXCEPTION_ORGANIZATION_NOT_FOUND]: ({ organizationId }) => ORGANIZATION_REMOVE({ meta: { organizationId } }),
  },
});
