import { createSelector } from 'reselect';
import { getResourceIsAssignedToMe, hasResourcesAccess } from '@/data/helpers/access';
import type { Resource } from '@/data/helpers/resources';
import { getSortedByTitle } from '@/data/helpers/sorting';
import type { RootState } from '@/data/store/rootReducer';
import { selectMembershipByOrganizationId } from './memberships';
import { selectOfOrganization } from './selectOfOrganization';

/** Gives the selectors of a location's rooms, or of its desks. */
export function createResourceSelectors<Item extends Resource>(selectAll: (state: RootState) => Item[]) {
  /** Those that the viewer may see, by title. */
  const selectVisible = createSelector(
    [selectOfOrganization(selectAll), selectMembershipByOrganizationId],
    (resources, membership) =>
      getSortedByTitle(resources.filter((resource) => hasResourcesAccess({ membership, resource }))),
  );

  /** The same without those of other companies, which administrators see but don't book. */
  const selectBookable = createSelector([selectVisible, selectMembershipByOrganizationId], (resources, membership) =>
    resources.filter((resource) => !resource.companies?.length || getResourceIsAssignedToMe({ membership, resource })),
  );
  return { selectVisible, selectBookable };
}
