import { createApiThunk } from '@/data/api/createApiThunk';
import { createThunkWithConflictCheck, throwIfChanged } from '@/data/api/createThunkWithConflictCheck';
import { path, query } from '@/data/api/path';
import { post } from '@/data/api/requests';
import { fetchCompanyGet } from '@/data/calls/fetchCompanyGet';
import { fetchMembershipsCompanyGet } from '@/data/calls/fetchMembershipsCompanyGet';
import { FETCH_COMPANY_DELETE_SUCCESS } from '@/data/store/actions/companies';
import type { AppDispatch } from '@/data/store/createStore';
import { getShownMembers } from '../rules/shownCompanies';

interface DeleteCompanyArgs {
  companyId: string;
  /** Whether the members also leave the location. */
  deleteMemberships: boolean;
  seen: ReturnType<typeof getShownMembers>;
}

const fetchCompanyWithMembers = (args: { companyId: string }) => async (dispatch: AppDispatch) => {
  await dispatch(fetchCompanyGet(args));
  return dispatch(fetchMembershipsCompanyGet(args));
};

const deleteCompanyThunk = createApiThunk({
  request: ({ companyId, deleteMemberships, seen }: DeleteCompanyArgs) =>
    post(path`/companies/v1.0/${companyId}/delete` + query({ deleteMemberships }), { seen }),
  success: FETCH_COMPANY_DELETE_SUCCESS,
  meta: ({ companyId, deleteMemberships }) => ({ companyId, deleteMemberships }),
});

/** Deletes a company. Its members stay at the location without a company, unless `deleteMemberships` is set. */
export const fetchCompanyDelete = createThunkWithConflictCheck(
  fetchCompanyWithMembers,
  ({ seen }, { payload }) => throwIfChanged(seen, getShownMembers(payload.memberships)),
  deleteCompanyThunk,
);
