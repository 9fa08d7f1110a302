import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { post } from '@/data/api/requests';
import { FETCH_COMPANY_RESTORE_SUCCESS } from '@/data/store/actions/companies';

export const fetchCompanyRestore = createApiThunk({
  request: ({ companyId }: { companyId: string }) => post(path`/companies/v1.1/${companyId}/restore`),
  success: FETCH_COMPANY_RESTORE_SUCCESS,
});
