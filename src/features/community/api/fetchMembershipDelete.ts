import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { post } from '@/data/api/requests';
import type { Membership } from '@/data/records/membership';
import { FETCH_MEMBERSHIP_DELETE_SUCCESS } from '@/data/store/actions/memberships';

/** Removes a member from the location. The record is kept as a nonmember. */
export const fetchMembershipDelete = createApiThunk({
  request: ({ membershipId }: { membershipId: Membership['id'] }) =>
    post(path`/memberships/v1.2/${membershipId}/delete`),
  success: FETCH_MEMBERSHIP_DELETE_SUCCESS,
  meta: ({ membershipId }) => ({ membershipId }),
});
