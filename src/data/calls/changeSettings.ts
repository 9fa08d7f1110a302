import { showAtOnce } from '@/data/api/storeCall';
import { type Edit, storeChange, together } from '@/data/api/storeChange';
import { getEdited } from '@/data/helpers/edits';
import { moveFeedLevels } from '@/data/helpers/feedLevels';
import type { Organization } from '@/data/records/organization';
import { selectOrganizationById } from '@/data/selectors/organizations';
import { FETCH_ORGANIZATION_PATCH_SUCCESS } from '@/data/store/actions/organizations';
import type { RootState } from '@/data/store/rootReducer';
import { fetchOrganizationGet } from './fetchOrganizationGet';
import { fetchOrganizationPatch } from './fetchOrganizationPatch';

/** Changes how a location is set up: everything that shows it follows at once. */
export const changeSettings = showAtOnce(
  ({ organizationId, opened = {}, edited }: Edit<Organization> & { organizationId: string }, shown: RootState) => {
    const organization = moveFeedLevels(getEdited(edited, opened), selectOrganizationById(shown, organizationId));
    return FETCH_ORGANIZATION_PATCH_SUCCESS({ meta: { organizationId, organization } });
  },
  storeChange(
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
  ),
  fetchOrganizationGet,
);
