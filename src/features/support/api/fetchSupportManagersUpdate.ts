import { query } from '@/data/api/path';
import { put } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import type { Membership } from '@/data/records/membership';
import { FETCH_SUPPORT_MANAGERS_UPDATE_SUCCESS } from '@/data/store/actions/support';

/** These members hear of new tickets from now on, and nobody else does. */
export const fetchSupportManagersUpdate = storeCall({
  request: ({ memberships, organizationId }: { memberships: Membership[]; organizationId: string }) =>
    put(`/support/v1.0/managers${query({ organizationRef: organizationId })}`, { memberships }),
  success: FETCH_SUPPORT_MANAGERS_UPDATE_SUCCESS,
  payload: (_, { memberships }) => ({ membershipsWithSupportManagerPermission: memberships }),
  meta: ({ organizationId }) => ({ organizationId }),
});
