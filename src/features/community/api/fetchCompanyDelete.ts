import { path, query } from '@/data/api/path';
import { post } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { checkSeen, storeDecision } from '@/data/api/storeDecision';
import { fetchCompanyGet } from '@/data/calls/fetchCompanyGet';
import { fetchMembershipsCompanyGet } from '@/data/calls/fetchMembershipsCompanyGet';
import { FETCH_COMPANY_DELETE_SUCCESS } from '@/data/store/actions/companies';
import type { AppDispatch } from '@/data/store/createStore';
import { getSeenMembers } from '../rules/seenCompanies';

interface Deletion {
  companyId: string;
  /** They leave the location as well. */
  deleteMemberships: boolean;
  seen: ReturnType<typeof getSeenMembers>;
}

const fetchCompanyWithMembers = (args: { companyId: string }) => async (dispatch: AppDispatch) => {
  await dispatch(fetchCompanyGet(args));
  return dispatch(fetchMembershipsCompanyGet(args));
};

const deletion = storeCall({
  request: ({ companyId, deleteMemberships, seen }: Deletion) =>
    post(path`/companies/v1.0/${companyId}/delete` + query({ deleteMemberships }), { seen }),
  success: FETCH_COMPANY_DELETE_SUCCESS,
  meta: ({ companyId, deleteMemberships }) => ({ companyId, deleteMemberships }),
});

/** Its members stay at the location without a company, unless they are to leave it as well. */
export const fetchCompanyDelete = storeDecision(
  fetchCompanyWithMembers,
  ({ seen }, { payload }) => checkSeen(seen, getSeenMembers(payload.memberships)),
  deletion,
);
