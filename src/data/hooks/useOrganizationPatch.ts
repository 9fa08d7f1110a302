import { useIntl } from 'react-intl';
import { fetchOrganizationPatchOptimistic } from '@/data/calls/fetchOrganizationPatch';
import { alertFailure } from '@/data/helpers/errors';
import type { Organization } from '@/data/records/organization';
import { useAppDispatch } from '@/data/store/hooks';

/**
 * Changes fields of a location the moment somebody turns a switch or picks a value: everything that shows the location
 * follows at once. When the server refuses, the fields change back and the user hears why.
 */
export function useOrganizationPatch(organizationId: string): (organization: Partial<Organization>) => Promise<void> {
  const intl = useIntl();
  const dispatch = useAppDispatch();

  return async (organization) => {
    try {
      await dispatch(fetchOrganizationPatchOptimistic({ organization, organizationId }));
    } catch (error) {
      alertFailure(error, intl);
    }
  };
}
