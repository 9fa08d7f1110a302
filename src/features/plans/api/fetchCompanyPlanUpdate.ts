import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import type { Company } from '@/data/records/company';
import { FETCH_COMPANY_PLAN_UPDATE_SUCCESS } from '@/data/store/actions/companies';

interface UpdateCompanyPlanArgs {
  /** The complete record, including unchanged fields. */
  company: Company;
  companyId: string;
  /** Values that the change depends on. The server rejects the request if they have changed. */
  seen?: Partial<Company>;
}

export const fetchCompanyPlanUpdate = createApiThunk({
  request: ({ company, companyId, seen }: UpdateCompanyPlanArgs) =>
    put(path`/companies/v1.2/${companyId}/plan`, { company, seen }),
  success: FETCH_COMPANY_PLAN_UPDATE_SUCCESS,
  meta: ({ companyId }) => ({ companyId }),
});
