import { adjustFeedVisibility, isFeedVisibilityField } from '@/data/access/feedVisibility';
import type { ThunkCreator } from '@/data/api/createApiThunk';
import { createEditThunk, createMutualDependencies, type Edit } from '@/data/api/createEditThunk';
import type { Organization } from '@/data/records/organization';
import { fetchOrganizationGet } from './fetchOrganizationGet';
import { fetchOrganizationPatch } from './fetchOrganizationPatch';

const editDependentSettings = createEditThunk(
  'organization',
  fetchOrganizationGet,
  ({ organizationId, organization, changes }) =>
    async (dispatch) => {
      await dispatch(fetchOrganizationPatch({ organizationId, organization: changes }));
      return { organization };
    },
  {
    texts: ['bankDetails', 'billingAddress'],
    savedTogether: {
      ...createMutualDependencies('roomBookingFromTime', 'roomBookingUntilTime'),
      ...createMutualDependencies('roomBookingPublicFromTime', 'roomBookingPublicUntilTime'),
    },
    complete: adjustFeedVisibility,
  },
);

/** Changes settings of a location. Fetches the location first only if the new values depend on the current ones. */
export const editSettings: ThunkCreator<Edit<Organization> & { organizationId: string }, object> = (change) => {
  const { organizationId, opened = {}, edited } = change;
  const isTied = Object.keys(opened).length > 0 || Object.keys(edited).some(isFeedVisibilityField);
  return isTied ? editDependentSettings(change) : fetchOrganizationPatch({ organizationId, organization: edited });
};
