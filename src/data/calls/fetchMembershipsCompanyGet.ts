import { get } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { FETCH_MEMBERSHIPS_COMPANY_GET_SUCCESS } from '@/data/store/actions/memberships';

/** The members of a company. */
export const fetchMembershipsCompanyGet = storeCall({
  request: ({ companyId }: { companyId: string }) => get('/memberships/v1.4', { companyRef: companyId }),
  success: FETCH_MEMBERSHIPS_COMPANY_GET_SUCCESS,
  meta: ({ companyId }) => ({ companyId }),
});
