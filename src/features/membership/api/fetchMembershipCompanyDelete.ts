import { path, query } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { storeCallDone } from '@/data/api/storeCall';
import { checkSeen, storeDecision } from '@/data/api/storeDecision';
import { fetchMembershipGet } from '@/data/calls/fetchMembershipGet';
import type { Membership } from '@/data/records/membership';
import { FETCH_MEMBERSHIP_COMPANY_DELETE_SUCCESS } from '@/data/store/actions/memberships';

interface Removal {
  membershipId: Membership['id'];
  seen: Pick<Membership, 'companyRef' | 'companyPermission'>;
}

const removal = storeCallDone({
  request: ({ membershipId, seen: { companyPermission, companyRef } }: Removal) =>
    del(path`/memberships/v1.3/${membershipId}/company` + query({ companyPermission, companyRef })),
  success: ({ membershipId }) => FETCH_MEMBERSHIP_COMPANY_DELETE_SUCCESS({ meta: { membershipId } }),
});

/** The member leaves the company, and stays at the location. */
export const fetchMembershipCompanyDelete = storeDecision(
  fetchMembershipGet,
  ({ seen }, { payload }) => checkSeen(seen, payload.membership),
  removal,
);
