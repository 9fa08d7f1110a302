import { createApiThunk } from '@/data/api/createApiThunk';
import { get } from '@/data/api/requests';
import type { Membership } from '@/data/records/membership';
import { FETCH_MEMBERSHIP_MY_GET_SUCCESS } from '@/data/store/actions/memberships';

/** The signed-in user's membership in one location; without one the store hears nothing. */
export const fetchMembershipMyGet = createApiThunk({
  request: ({ organizationId }: { organizationId: string }) =>
    get('/memberships/v1.3/my', { organizationRef: organizationId }),
  success: FETCH_MEMBERSHIP_MY_GET_SUCCESS,
  payload: ({ memberships: [membership] }: { memberships: Membership[] }) => membership && { membership },
});
