import { createSelector } from 'reselect';
import { useAppSelector } from '@/data/store/hooks';
import type { RootState } from '@/data/store/rootReducer';
import { useRouteParameter } from './useRouteParameter';

const selectKisiLocksByOrganizationId = createSelector(
  [
    (state: RootState) => state.kisiLocksReducers.kisiLocks,
    (_: RootState, organizationId: string | undefined) => organizationId,
  ],
  (kisiLocks, organizationId) => kisiLocks.filter(({ organizationRef }) => organizationRef === organizationId),
);

/** The doors of the location of the page around. */
export function useSelectorKisiLocksByOrganizationIdInRoute() {
  const organizationId = useRouteParameter('organizationId');
  return useAppSelector((state) => selectKisiLocksByOrganizationId(state, organizationId));
}
