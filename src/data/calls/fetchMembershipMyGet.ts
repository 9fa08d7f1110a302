import { createApiThunk } from '@/data/api/createApiThunk';
import { get } from '@/data/api/requests';
import type { Membership } from '@/data/records/membership';
import { FETCH_MEMBERSHIP_MY_GET_SUCCESS } from '@/data/store/actions/memberships';

/** Fetches the signed-in user's membership at a location. Dispatches nothing if there is none. */
export const fetchMembershipMyGet = createApiThunk({
  request: ({ organizationId }: { organizationId: string }) =>
    get('/memberships/v1.3/my', { organizationRef: organizationId }),
  success: FETCH_MEMBERSHIP_MY_GET_SUCCESS,
  payload: ({ memberships: [membership] }: { memberships: Membership[] }) => membership && { membership },
});
