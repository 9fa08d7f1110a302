import { createApiThunk } from '@/data/api/createApiThunk';
import { EXCEPTION_USER_NOT_FOUND } from '@/data/api/exceptions';
import { path } from '@/data/api/path';
import { get } from '@/data/api/requests';
import type { Membership } from '@/data/records/membership';
import { FETCH_MEMBERSHIP_GET_SUCCESS, MEMBERSHIP_REMOVE } from '@/data/store/actions/memberships';

export const fetchMembershipGet = createApiThunk({
  request: ({ membershipId }: { membershipId: Membership['id'] }) => get(path`/memberships/v1.3/${membershipId}`),
  success: FETCH_MEMBERSHIP_GET_SUCCESS,
  onErrorResponse: { [EXCEPTION_USER_NOT_FOUND]: ({ membershipId }) => MEMBERSHIP_REMOVE({ membershipId }) },
});
