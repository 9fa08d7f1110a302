import { get } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { FETCH_MEMBERSHIPS_GET_SUCCESS } from '@/data/store/actions/memberships';

/** The members of a location. */
export const fetchMembershipsGet = storeCall({
  request: ({ organizationId }: { organizationId: string }) =>
    get('/memberships/v1.4', { organizationRef: organizationId }),
  success: FETCH_MEMBERSHIPS_GET_SUCCESS,
  meta: ({ organizationId }) => ({ organizationId }),
});
