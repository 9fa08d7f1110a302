import { createApiThunk } from '@/data/api/createApiThunk';
import { get } from '@/data/api/requests';
import type { Company } from '@/data/records/company';
import { FETCH_COMPANY_MY_GET_SUCCESS } from '@/data/store/actions/companies';

/** Fetches the signed-in user's company at a location. If they have none, the store doesn't change. */
export const fetchCompanyMyGet = createApiThunk({
  request: ({ organizationId }: { organizationId: string }) =>
    get('/companies/v1.0/my', { organizationRef: organizationId }),
  success: FETCH_COMPANY_MY_GET_SUCCESS,
  payload: ({ companies: [company] }: { companies: Company[] }) => company && { company },
});
