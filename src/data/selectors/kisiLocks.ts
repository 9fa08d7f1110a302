import { useAppSelector } from '@/data/store/hooks';
import { createOrganizationSelector } from './createOrganizationSelector';
import { useRouteParameter } from './useRouteParameter';

const selectKisiLocksByOrganizationId = createOrganizationSelector((state) => state.kisiLocksReducers.kisiLocks);

/** Returns the doors of the current page's location. */
export function useSelectorKisiLocksInRoute() {
  const organizationId = useRouteParameter('organizationId');
  return useAppSelector((state) => selectKisiLocksByOrganizationId(state, organizationId));
}
