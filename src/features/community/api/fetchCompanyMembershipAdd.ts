import { createApiThunk } from '@/data/api/createApiThunk';
import { createThunkWithConflictCheck, throwIfChanged } from '@/data/api/createThunkWithConflictCheck';
import { path } from '@/data/api/path';
import { post } from '@/data/api/requests';
import { fetchMembershipGet } from '@/data/calls/fetchMembershipGet';
import type { Membership } from '@/data/records/membership';
import { FETCH_COMPANY_MEMBERSHIP_ADD_SUCCESS } from '@/data/store/actions/companies';
import { getShownCompanyRefs } from '../rules/shownCompanies';

interface AddMemberArgs {
  companyId: string;
  membershipId: Membership['id'];
  seen: ReturnType<typeof getShownCompanyRefs>;
}

const addMemberThunk = createApiThunk({
  request: ({ companyId, membershipId, seen }: AddMemberArgs) =>
    post(path`/companies/v1.1/${companyId}/memberships/${membershipId}`, { seen }),
  success: FETCH_COMPANY_MEMBERSHIP_ADD_SUCCESS,
});

export const fetchCompanyMembershipAdd = createThunkWithConflictCheck(
  fetchMembershipGet,
  ({ seen }, { payload }) => throwIfChanged(seen, getShownCompanyRefs([payload.membership])),
  addMemberThunk,
);
