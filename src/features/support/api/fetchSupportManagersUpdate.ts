import { createVoidApiThunk } from '@/data/api/createApiThunk';
import { query } from '@/data/api/path';
import { put } from '@/data/api/requests';
import type { Membership } from '@/data/records/membership';
import { FETCH_SUPPORT_MANAGERS_UPDATE_SUCCESS } from '@/data/store/actions/support';

/** Sets the members who are notified about new tickets. */
export const fetchSupportManagersUpdate = createVoidApiThunk({
  request: ({ memberships, organizationId }: { memberships: Membership[]; organizationId: string }) =>
    put(`/support/v1.0/managers${query({ organizationRef: organizationId })}`, { memberships }),
  success: ({ memberships, organizationId }) =>
    FETCH_SUPPORT_MANAGERS_UPDATE_SUCCESS({
      payload: { membershipsWithSupportManagerPermission: memberships },
      meta: { organizationId },
    }),
});
