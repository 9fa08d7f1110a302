import { createSelector } from 'reselect';
import type { RootState } from '@/data/store/rootReducer';

/** Gives the selector of one location's records. Its list stays the same as long as the store's does. */
export const createOrganizationSelector = <Item extends { organizationRef?: string }>(
  selectAll: (state: RootState) => Item[],
) =>
  createSelector(
    [selectAll, (_: RootState, organizationId: string | undefined) => organizationId],
    (items, organizationId) => items.filter(({ organizationRef }) => organizationRef === organizationId),
  );
