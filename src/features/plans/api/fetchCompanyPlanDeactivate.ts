import { path, query } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { storeCallDone } from '@/data/api/storeCall';
import { storeDecision } from '@/data/api/storeDecision';
import { fetchCompanyGet } from '@/data/calls/fetchCompanyGet';
import type { Subscription } from '@/data/records/subscription';
import { FETCH_COMPANY_PLAN_DEACTIVATE_SUCCESS } from '@/data/store/actions/companies';
import { checkSubscription } from './checkSubscription';

const cancellation = storeCallDone({
  request: ({ companyId, seen: { subscriptionRef } }: { companyId: string; seen: Subscription }) =>
    del(path`/companies/v1.0/${companyId}/plan` + query({ subscriptionRef })),
  success: ({ companyId }) => FETCH_COMPANY_PLAN_DEACTIVATE_SUCCESS({ meta: { companyId } }),
});

/** Ends a company's subscription. */
export const fetchCompanyPlanDeactivate = storeDecision(
  fetchCompanyGet,
  ({ seen }, { payload }) => checkSubscription(seen, payload.company),
  cancellation,
);
