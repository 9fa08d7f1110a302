import { createEditThunk } from '@/data/api/createEditThunk';
import { fetchMembershipsGet } from '@/data/calls/fetchMembershipsGet';
import { fetchSupportManagersUpdate } from './fetchSupportManagersUpdate';

/** Changes which administrators are notified about new tickets. */
export const editSupportManagers = createEditThunk(
  'support',
  (location: { organizationId: string }) => async (dispatch) => {
    const { memberships } = (await dispatch(fetchMembershipsGet(location))).payload;
    return { payload: { support: { managers: memberships.filter(({ isSupportManager }) => isSupportManager) } } };
  },
  ({ organizationId, support }) => fetchSupportManagersUpdate({ memberships: support.managers, organizationId }),
);
