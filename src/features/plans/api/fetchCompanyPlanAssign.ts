import { path } from '@/data/api/path';
import { postOnce } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { checkSeen, storeDecision } from '@/data/api/storeDecision';
import { fetchCompanyGet } from '@/data/calls/fetchCompanyGet';
import type { Subscription } from '@/data/records/subscription';
import { FETCH_COMPANY_PLAN_ASSIGN_SUCCESS } from '@/data/store/actions/companies';
import { getTermsToAssign } from './getTermsToAssign';

const assignment = storeCall({
  request: ({ companyId, ...terms }: Subscription & { companyId: string }) =>
    postOnce(path`/companies/v1.1/${companyId}/plan/assign`, getTermsToAssign(terms)),
  success: FETCH_COMPANY_PLAN_ASSIGN_SUCCESS,
  meta: ({ companyId }) => ({ companyId }),
});

/** Gives a company its subscription, unless it has been removed since. */
export const fetchCompanyPlanAssign = storeDecision(
  fetchCompanyGet,
  (_, { payload }) => checkSeen({ deleteDate: null }, payload.company),
  assignment,
);
