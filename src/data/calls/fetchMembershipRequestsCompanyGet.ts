import { createApiThunk } from '@/data/api/createApiThunk';
import { get } from '@/data/api/requests';
import { FETCH_MEMBERSHIP_REQUESTS_COMPANY_GET_SUCCESS } from '@/data/store/actions/membershipRequests';

/** Fetches a company's pending requests to add members. */
export const fetchMembershipRequestsCompanyGet = createApiThunk({
  request: ({ companyId }: { companyId: string }) => get('/membership_requests/v1.0', { companyRef: companyId }),
  success: FETCH_MEMBERSHIP_REQUESTS_COMPANY_GET_SUCCESS,
  meta: ({ companyId }) => ({ companyId }),
});
