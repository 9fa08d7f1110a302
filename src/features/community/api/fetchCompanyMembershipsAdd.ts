import { createApiThunk } from '@/data/api/createApiThunk';
import { createThunkWithConflictCheck, throwIfChanged } from '@/data/api/createThunkWithConflictCheck';
import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import { fetchMembershipsGet } from '@/data/calls/fetchMembershipsGet';
import { FETCH_COMPANY_MEMBERSHIPS_ADD_SUCCESS } from '@/data/store/actions/companies';
import { getShownCompanyRefs } from '../rules/shownCompanies';

interface AddMembersArgs {
  companyId: string;
  organizationId: string;
  /** The current company of each member, by membership id. */
  seen: ReturnType<typeof getShownCompanyRefs>;
}

const addMembersThunk = createApiThunk({
  request: ({ companyId, seen }: AddMembersArgs) =>
    put(path`/companies/v1.1/${companyId}/memberships`, { membershipIds: Object.keys(seen), seen }),
  success: FETCH_COMPANY_MEMBERSHIPS_ADD_SUCCESS,
});

/** Adds members to a company. Those of other companies leave them. */
export const fetchCompanyMembershipsAdd = createThunkWithConflictCheck(
  fetchMembershipsGet,
  ({ seen }, { payload }) => throwIfChanged(seen, getShownCompanyRefs(payload.memberships)),
  addMembersThunk,
);
