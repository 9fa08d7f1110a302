import { createApiThunk } from '@/data/api/createApiThunk';
import { get } from '@/data/api/requests';
import { FETCH_MEMBERSHIPS_COMPANY_GET_SUCCESS } from '@/data/store/actions/memberships';

export const fetchMembershipsCompanyGet = createApiThunk({
  request: ({ companyId }: { companyId: string }) => get('/memberships/v1.4', { companyRef: companyId }),
  success: FETCH_MEMBERSHIPS_COMPANY_GET_SUCCESS,
  meta: ({ companyId }) => ({ companyId }),
});
