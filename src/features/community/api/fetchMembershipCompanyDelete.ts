import { path } from '@/data/api/path';
import { del } from '@/data/api/requests';
import { storeCallDone } from '@/data/api/storeCall';
import type { Membership } from '@/data/records/membership';
import { FETCH_MEMBERSHIP_COMPANY_DELETE_SUCCESS } from '@/data/store/actions/memberships';

/** The member leaves the company, and stays at the location. */
export const fetchMembershipCompanyDelete = storeCallDone({
  request: ({ membershipId }: { membershipId: Membership['id'] }) =>
    del(path`/memberships/v1.3/${membershipId}/company`),
  success: ({ membershipId }) => FETCH_MEMBERSHIP_COMPANY_DELETE_SUCCESS({ meta: { membershipId } }),
});
