import { path } from '@/data/api/path';
import { post } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { checkSeen, storeDecision } from '@/data/api/storeDecision';
import { fetchMembershipGet } from '@/data/calls/fetchMembershipGet';
import type { Membership } from '@/data/records/membership';
import { FETCH_COMPANY_MEMBERSHIP_ADD_SUCCESS } from '@/data/store/actions/companies';
import { getSeenCompanies } from '../rules/seenCompanies';

interface Addition {
  companyId: string;
  membershipId: Membership['id'];
  seen: ReturnType<typeof getSeenCompanies>;
}

const addition = storeCall({
  request: ({ companyId, membershipId, seen }: Addition) =>
    post(path`/companies/v1.1/${companyId}/memberships/${membershipId}`, { seen }),
  success: FETCH_COMPANY_MEMBERSHIP_ADD_SUCCESS,
});

export const fetchCompanyMembershipAdd = storeDecision(
  fetchMembershipGet,
  ({ seen }, { payload }) => checkSeen(seen, getSeenCompanies([payload.membership])),
  addition,
);
