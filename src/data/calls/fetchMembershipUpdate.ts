import { createApiThunk } from '@/data/api/createApiThunk';
import { path } from '@/data/api/path';
import { put } from '@/data/api/requests';
import type { Membership } from '@/data/records/membership';
import { FETCH_MEMBERSHIP_UPDATE_SUCCESS } from '@/data/store/actions/memberships';

/** Replaces the whole record. */
export const fetchMembershipUpdate = createApiThunk({
  request: ({ membership }: { membership: Membership }) =>
    put(path`/memberships/v1.2/${membership.id}`, { membership }),
  success: FETCH_MEMBERSHIP_UPDATE_SUCCESS,
  meta: ({ membership }) => ({ membershipId: membership.id }),
});
