import { useAppSelector } from '@/data/store/hooks';
import { createOrganizationSelector } from './createOrganizationSelector';
import { useRouteParameter } from './useRouteParameter';

const selectKisiLocksByOrganizationId = createOrganizationSelector((state) => state.kisiLocksReducers.kisiLocks);

/** The doors of the location of the page around. */
export function useSelectorKisiLocksByOrganizationIdInRoute() {
  const organizationId = useRouteParameter('organizationId');
  return useAppSelector((state) => selectKisiLocksByOrganizationId(state, organizationId));
}
