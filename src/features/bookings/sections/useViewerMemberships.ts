import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { selectViewerMemberships } from '@/data/selectors/memberships';
import { useAppSelector } from '@/data/store/hooks';
import type { ViewerWithMemberships } from '../rules/permissions';

/** Returns the signed-in user and their memberships, for the permission checks of bookings. */
export function useViewerMemberships(): ViewerWithMemberships {
  const { userRef } = useOrganizationContext();
  return { memberships: useAppSelector(selectViewerMemberships), userRef };
}
