import { createVoidApiThunk } from '@/data/api/createApiThunk';
import { createThunkWithConflictCheck, throwIfChanged } from '@/data/api/createThunkWithConflictCheck';
import { path, query } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { fetchMembershipsCompanyGet } from '@/data/calls/fetchMembershipsCompanyGet';
import { isSameId } from '@/data/comparison/ids';
import type { Membership } from '@/data/records/membership';
import { FETCH_MEMBERSHIP_COMPANY_DELETE_SUCCESS } from '@/data/store/actions/memberships';

interface RemoveFromCompanyArgs {
  membershipId: Membership['id'];
  seen: Pick<Membership, 'companyRef' | 'companyPermission'>;
}

const removeFromCompanyThunk = createVoidApiThunk({
  request: ({ membershipId, seen: { companyPermission, companyRef } }: RemoveFromCompanyArgs) =>
    del(path`/memberships/v1.3/${membershipId}/company` + query({ companyPermission, companyRef })),
  success: ({ membershipId }) => FETCH_MEMBERSHIP_COMPANY_DELETE_SUCCESS({ meta: { membershipId } }),
});

/**
 * Removes a member from their company, but not from the location. Compares the values shown to the user with the list
 * of company members, because managers can't fetch each member's own record.
 */
export const fetchMembershipCompanyDelete = createThunkWithConflictCheck(
  ({ seen }: RemoveFromCompanyArgs) => fetchMembershipsCompanyGet({ companyId: seen.companyRef ?? '' }),
  ({ membershipId, seen }, { payload }) =>
    throwIfChanged(seen, payload.memberships.find(({ id }) => isSameId(id, membershipId)) ?? {}),
  removeFromCompanyThunk,
);
