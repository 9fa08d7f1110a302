import { createSelector } from 'reselect';
import { getResourceIsAssignedToMe, hasResourcesAccess } from '@/data/access/access';
import { getSortedByTitle } from '@/data/comparison/sorting';
import { type Resource, withCompaniesAssignedDuring } from '@/data/records/resources';
import type { RootState } from '@/data/store/rootReducer';
import { createOrganizationSelector } from './createOrganizationSelector';
import { selectViewerMembership } from './memberships';

/** Start and end of a day at the location, in milliseconds. */
export interface DayBounds {
  dayStart: number;
  dayEnd: number;
}

/** Creates the selectors for rooms or desks. */
export function createResourceSelectors<Item extends Resource>(selectAll: (state: RootState) => Item[]) {
  /** Returns a location's rooms or desks that the viewer can see, sorted by title. */
  const selectVisible = createSelector(
    [createOrganizationSelector(selectAll), selectViewerMembership],
    (resources, membership) =>
      getSortedByTitle(resources.filter((resource) => hasResourcesAccess({ membership, resource }))),
  );

  type Arguments = [state: RootState, organizationId: string | undefined, from: number, until: number];

  /**
   * Returns the rooms or desks that the viewer can book in a time interval. Excludes resources that are assigned to other
   * companies in this interval, even for admins.
   */
  const selectBookable = createSelector(
    [selectVisible, selectViewerMembership, (...[, , from]: Arguments) => from, (...[, , , until]: Arguments) => until],
    (resources, membership, from, until) =>
      resources
        .map((resource) => withCompaniesAssignedDuring(resource, from, until))
        .filter((resource) => !resource.companies?.length || getResourceIsAssignedToMe({ membership, resource })),
  );
  return { selectVisible, selectBookable };
}
