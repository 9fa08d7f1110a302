import { get } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { FETCH_MEMBERSHIP_REQUESTS_GET_SUCCESS } from '@/data/store/actions/membershipRequests';

export const fetchMembershipRequestsGet = storeCall({
  request: ({ organizationId }: { organizationId: string }) =>
    get('/membership_requests/v1.0', { organizationRef: organizationId }),
  success: FETCH_MEMBERSHIP_REQUESTS_GET_SUCCESS,
  meta: ({ organizationId }) => ({ organizationId }),
});
