import { createSelector } from 'reselect';
import { getResourceIsAssignedToMe, hasResourcesAccess } from '@/data/helpers/access';
import { listHolders, type Resource } from '@/data/helpers/resources';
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

  type Arguments = [state: RootState, organizationId: string | undefined, from: number, until: number];

  /** The same without those that other companies hold at that time, which administrators see but don't book. */
  const selectBookable = createSelector(
    [
      selectVisible,
      selectMembershipByOrganizationId,
      (...[, , from]: Arguments) => from,
      (...[, , , until]: Arguments) => until,
    ],
    (resources, membership, from, until) =>
      resources.filter((resource) => {
        const companies = listHolders(resource, from, until);
        return companies.length === 0 || getResourceIsAssignedToMe({ membership, resource: { companies } });
      }),
  );
  return { selectVisible, selectBookable };
}
