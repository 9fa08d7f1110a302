import { path, query } from '@/data/api/path';
import { post } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { FETCH_COMPANY_DELETE_SUCCESS } from '@/data/store/actions/companies';

/** Its members stay at the location without a company, unless they are to leave it as well. */
export const fetchCompanyDelete = storeCall({
  request: ({ companyId, deleteMemberships = false }: { companyId: string; deleteMemberships?: boolean }) =>
    post(path`/companies/v1.0/${companyId}/delete` + query({ deleteMemberships })),
  success: FETCH_COMPANY_DELETE_SUCCESS,
  meta: ({ companyId, deleteMemberships = false }) => ({ companyId, deleteMemberships }),
});
