import { path, query } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { storeCallDone } from '@/data/api/storeCall';
import { checkSeen, storeDecision } from '@/data/api/storeDecision';
import { fetchMembershipsCompanyGet } from '@/data/calls/fetchMembershipsCompanyGet';
import { isSameId } from '@/data/helpers/ids';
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

/**
 * The member leaves the company, and stays at the location. Managers may not read every record at the location, but they
 * know who is in their company.
 */
export const fetchMembershipCompanyDelete = storeDecision(
  ({ seen }: Removal) => fetchMembershipsCompanyGet({ companyId: seen.companyRef ?? '' }),
  ({ membershipId, seen }, { payload }) =>
    checkSeen(seen, payload.memberships.find(({ id }) => isSameId(id, membershipId)) ?? {}),
  removal,
);
