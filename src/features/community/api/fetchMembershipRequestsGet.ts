import { createApiThunk } from '@/data/api/createApiThunk';
import { get } from '@/data/api/requests';
import { FETCH_MEMBERSHIP_REQUESTS_GET_SUCCESS } from '@/data/store/actions/membershipRequests';

export const fetchMembershipRequestsGet = createApiThunk({
  request: ({ organizationId }: { organizationId: string }) =>
    get('/membership_requests/v1.0', { organizationRef: organizationId }),
  success: FETCH_MEMBERSHIP_REQUESTS_GET_SUCCESS,
  meta: ({ organizationId }) => ({ organizationId }),
});
