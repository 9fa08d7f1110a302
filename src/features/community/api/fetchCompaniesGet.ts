import { createApiThunk } from '@/data/api/createApiThunk';
import { get } from '@/data/api/requests';
import { FETCH_COMPANIES_GET_SUCCESS } from '@/data/store/actions/companies';

/** Fetches the companies of a location, without deleted ones. */
export const fetchCompaniesGet = createApiThunk({
  request: ({ organizationRef }: { organizationRef: string }) => get('/companies/v1.0', { organizationRef }),
  success: FETCH_COMPANIES_GET_SUCCESS,
  meta: ({ organizationRef }) => ({ organizationRef }),
});
