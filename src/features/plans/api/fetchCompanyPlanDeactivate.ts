import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { storeCallDone } from '@/data/api/storeCall';
import { FETCH_COMPANY_PLAN_DEACTIVATE_SUCCESS } from '@/data/store/actions/companies';

/** Ends a company's subscription. */
export const fetchCompanyPlanDeactivate = storeCallDone({
  request: ({ companyId }: { companyId: string }) => del(path`/companies/v1.0/${companyId}/plan`),
  success: ({ companyId }) => FETCH_COMPANY_PLAN_DEACTIVATE_SUCCESS({ meta: { companyId } }),
});
