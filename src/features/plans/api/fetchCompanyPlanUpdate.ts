import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { Company } from '@/data/records/company';
import { FETCH_COMPANY_PLAN_UPDATE_SUCCESS } from '@/data/store/actions/companies';

/** Takes the whole record. */
export const fetchCompanyPlanUpdate = storeCall({
  request: ({ company, companyId }: { company: Company; companyId: string }) =>
    put(path`/companies/v1.2/${companyId}/plan`, { company }),
  success: FETCH_COMPANY_PLAN_UPDATE_SUCCESS,
  meta: ({ companyId }) => ({ companyId }),
});
