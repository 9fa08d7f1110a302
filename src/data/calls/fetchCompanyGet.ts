import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { FETCH_COMPANY_GET_SUCCESS } from '@/data/store/actions/companies';

export const fetchCompanyGet = storeCall({
  request: ({ companyId }: { companyId: string }) => get(path`/companies/v1.1/${companyId}`),
  success: FETCH_COMPANY_GET_SUCCESS,
});
