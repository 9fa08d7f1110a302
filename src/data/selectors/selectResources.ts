import { createSelector } from 'reselect';
import { getResourceIsAssignedToMe, hasResourcesAccess } from '@/data/access/access';
import { getSortedByTitle } from '@/data/comparison/sorting';
import { type Resource, withCompaniesAssignedDuring } from '@/data/records/resources';
import type { RootState } from '@/data/store/rootReducer';
import { createOrganizationSelector } from './createOrganizationSelector';
import { selectMembershipByOrganizationId } from './memberships';

/** The instants between which a day is, at the location. */
export interface DayBounds {
  dayStart: number;
  dayEnd: number;
}

/** Gives the selectors of a location's rooms, or of its desks. */
export function createResourceSelectors<Item extends Resource>(selectAll: (state: RootState) => Item[]) {
  /** Those that the viewer may see, by title. */
  const selectVisible = createSelector(
    [createOrganizationSelector(selectAll), selectMembershipByOrganizationId],
    (resources, membership) =>
      getSortedByTitle(resources.filter((resource) => hasResourcesAccess({ membership, resource }))),
  );

  type Arguments = [state: RootState, organizationId: string | undefined, from: number, until: number];

  /** The same as they are at that time, without those that other companies hold: administrators see but don't book them. */
  const selectBookable = createSelector(
    [
      selectVisible,
      selectMembershipByOrganizationId,
      (...[, , from]: Arguments) => from,
      (...[, , , until]: Arguments) => until,
    ],
    (resources, membership, from, until) =>
      resources
        .map((resource) => withCompaniesAssignedDuring(resource, from, until))
        .filter((resource) => !resource.companies?.length || getResourceIsAssignedToMe({ membership, resource })),
  );
  return { selectVisible, selectBookable };
}
