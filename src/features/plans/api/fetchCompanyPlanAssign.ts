import { createApiThunk } from '@/data/api/createApiThunk';
import { createThunkWithConflictCheck, throwIfChanged } from '@/data/api/createThunkWithConflictCheck';
import { path } from '@/data/api/path';
import { postIdempotent } from '@/data/api/requests';
import { fetchCompanyGet } from '@/data/calls/fetchCompanyGet';
import type { Subscription } from '@/data/records/subscription';
import { FETCH_COMPANY_PLAN_ASSIGN_SUCCESS } from '@/data/store/actions/companies';
import { getPlanAssignmentBody } from './getPlanAssignmentBody';

const assignPlanThunk = createApiThunk({
  request: ({ companyId, ...terms }: Subscription & { companyId: string }) =>
    postIdempotent(path`/companies/v1.1/${companyId}/plan/assign`, getPlanAssignmentBody(terms)),
  success: FETCH_COMPANY_PLAN_ASSIGN_SUCCESS,
  meta: ({ companyId }) => ({ companyId }),
});

/** Assigns a subscription to a company, unless the company was deleted in the meantime. */
export const fetchCompanyPlanAssign = createThunkWithConflictCheck(
  fetchCompanyGet,
  (_, { payload }) => throwIfChanged({ deleteDate: null }, payload.company),
  assignPlanThunk,
);
