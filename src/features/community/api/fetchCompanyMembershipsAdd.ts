import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { checkSeen, storeDecision } from '@/data/api/storeDecision';
import { fetchMembershipsGet } from '@/data/calls/fetchMembershipsGet';
import { FETCH_COMPANY_MEMBERSHIPS_ADD_SUCCESS } from '@/data/store/actions/companies';
import { getSeenCompanies } from '../rules/seenCompanies';

interface Addition {
  companyId: string;
  organizationId: string;
  /** By the ids of the members. */
  seen: ReturnType<typeof getSeenCompanies>;
}

const addition = storeCall({
  request: ({ companyId, seen }: Addition) =>
    put(path`/companies/v1.1/${companyId}/memberships`, { membershipIds: Object.keys(seen), seen }),
  success: FETCH_COMPANY_MEMBERSHIPS_ADD_SUCCESS,
});

/** Brings members into a company, also out of others. */
export const fetchCompanyMembershipsAdd = storeDecision(
  fetchMembershipsGet,
  ({ seen }, { payload }) => checkSeen(seen, getSeenCompanies(payload.memberships)),
  addition,
);
