import { createApiThunk } from '@/data/api/createApiThunk';
import { get } from '@/data/api/requests';
import { FETCH_COMPANIES_NONMEMBERS_GET_SUCCESS } from '@/data/store/actions/companies';

/** Fetches the deleted companies of a location. */
export const fetchCompaniesNonmembersGet = createApiThunk({
  request: ({ organizationRef }: { organizationRef: string }) => get('/companies/v1.0/nonmembers', { organizationRef }),
  success: FETCH_COMPANIES_NONMEMBERS_GET_SUCCESS,
  meta: ({ organizationRef }) => ({ organizationRef }),
});
