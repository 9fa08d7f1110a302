import { createVoidApiThunk } from '@/data/api/createApiThunk';
import { createThunkWithConflictCheck } from '@/data/api/createThunkWithConflictCheck';
import { path, query } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { fetchCompanyGet } from '@/data/calls/fetchCompanyGet';
import type { Subscription } from '@/data/records/subscription';
import { FETCH_COMPANY_PLAN_DEACTIVATE_SUCCESS } from '@/data/store/actions/companies';
import { throwIfSubscriptionChanged } from './throwIfSubscriptionChanged';

const cancelPlanThunk = createVoidApiThunk({
  request: ({ companyId, seen: { subscriptionRef } }: { companyId: string; seen: Subscription }) =>
    del(path`/companies/v1.0/${companyId}/plan` + query({ subscriptionRef })),
  success: ({ companyId }) => FETCH_COMPANY_PLAN_DEACTIVATE_SUCCESS({ meta: { companyId } }),
});

/** Cancels a company's subscription, unless it has changed since it was shown to the user. */
export const fetchCompanyPlanDeactivate = createThunkWithConflictCheck(
  fetchCompanyGet,
  ({ seen }, { payload }) => throwIfSubscriptionChanged(seen, payload.company),
  cancelPlanThunk,
);
