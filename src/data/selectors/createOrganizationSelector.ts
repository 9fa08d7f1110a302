import { createSelector } from 'reselect';
import type { RootState } from '@/data/store/rootReducer';

/** Creates a memoized selector for a location's records. */
export const createOrganizationSelector = <Item extends { organizationRef?: string }>(
  selectAll: (state: RootState) => Item[],
) =>
  createSelector(
    [selectAll, (_: RootState, organizationId: string | undefined) => organizationId],
    (items, organizationId) => items.filter(({ organizationRef }) => organizationRef === organizationId),
  );
