import { createApiThunk } from '@/data/api/createApiThunk';
import { get } from '@/data/api/requests';
import { FETCH_MEMBERSHIPS_NONMEMBERS_GET_SUCCESS } from '@/data/store/actions/memberships';

/** Fetches former members of a location, and users who were active there without being members. */
export const fetchMembershipsNonmembersGet = createApiThunk({
  request: ({ organizationId }: { organizationId: string }) =>
    get('/memberships/v1.3/nonmembers', { organizationRef: organizationId }),
  success: FETCH_MEMBERSHIPS_NONMEMBERS_GET_SUCCESS,
  meta: ({ organizationId }) => ({ organizationId }),
});
