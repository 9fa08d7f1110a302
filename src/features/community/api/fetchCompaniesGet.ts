import { get } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { FETCH_COMPANIES_GET_SUCCESS } from '@/data/store/actions/companies';

/** The companies of a location, without deleted ones. */
export const fetchCompaniesGet = storeCall({
  request: ({ organizationRef }: { organizationRef: string }) => get('/companies/v1.0', { organizationRef }),
  success: FETCH_COMPANIES_GET_SUCCESS,
  meta: ({ organizationRef }) => ({ organizationRef }),
});
