import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { Company } from '@/data/records/company';
import { FETCH_COMPANY_PLAN_UPDATE_SUCCESS } from '@/data/store/actions/companies';

interface ChangedPlan {
  /** The whole record. */
  company: Company;
  companyId: string;
  /** What the change is for. */
  seen?: Partial<Company>;
}

export const fetchCompanyPlanUpdate = storeCall({
  request: ({ company, companyId, seen }: ChangedPlan) =>
    put(path`/companies/v1.2/${companyId}/plan`, { company, seen }),
  success: FETCH_COMPANY_PLAN_UPDATE_SUCCESS,
  meta: ({ companyId }) => ({ companyId }),
});
