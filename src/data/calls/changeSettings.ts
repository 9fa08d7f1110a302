import type { StoreCall } from '@/data/api/storeCall';
import { type Edit, storeChange, together } from '@/data/api/storeChange';
import { isFeedLevel, moveFeedLevels } from '@/data/helpers/feedLevels';
import type { Organization } from '@/data/records/organization';
import { fetchOrganizationGet } from './fetchOrganizationGet';
import { fetchOrganizationPatch } from './fetchOrganizationPatch';

const changeTiedSettings = storeChange(
  'organization',
  fetchOrganizationGet,
  ({ organizationId, changes }) => fetchOrganizationPatch({ organizationId, organization: changes }),
  {
    texts: ['bankDetails', 'billingAddress'],
    takesAlong: {
      ...together('roomBookingFromTime', 'roomBookingUntilTime'),
      ...together('roomBookingPublicFromTime', 'roomBookingPublicUntilTime'),
    },
    complete: moveFeedLevels,
  },
);

/** Changes settings of a location. Fetches the location first only if the new values depend on the current ones. */
export const changeSettings: StoreCall<Edit<Organization> & { organizationId: string }, unknown> = (change) => {
  const { organizationId, opened = {}, edited } = change;
  const isTied = Object.keys(opened).length > 0 || Object.keys(edited).some(isFeedLevel);
  return isTied ? changeTiedSettings(change) : fetchOrganizationPatch({ organizationId, organization: edited });
};
