import { path } from '@/data/api/path';
import { postOnce } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { Subscription } from '@/data/records/subscription';
import { FETCH_COMPANY_PLAN_ASSIGN_SUCCESS } from '@/data/store/actions/companies';
import { getTermsToAssign } from './getTermsToAssign';

/** Gives a company its subscription. */
export const fetchCompanyPlanAssign = storeCall({
  request: ({ companyId, ...terms }: Subscription & { companyId: string }) =>
    postOnce(path`/companies/v1.1/${companyId}/plan/assign`, getTermsToAssign(terms)),
  success: FETCH_COMPANY_PLAN_ASSIGN_SUCCESS,
  meta: ({ companyId }) => ({ companyId }),
});
