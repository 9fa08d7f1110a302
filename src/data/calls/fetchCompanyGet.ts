import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import { FETCH_COMPANY_GET_SUCCESS } from '@/data/store/actions/companies';

export const fetchCompanyGet = createApiThunk({
  request: ({ companyId }: { companyId: string }) => get(path`/companies/v1.1/${companyId}`),
  success: FETCH_COMPANY_GET_SUCCESS,
});
