import { hasMembershipRoleMembershipAccess } from '@/data/access/access';
import { selectMembershipByOrganizationId } from '@/data/selectors/memberships';
import { selectOrganizationById } from '@/data/selectors/organizations';
import { useSelectorUserRef } from '@/data/selectors/user';
import { useAppSelector } from '@/data/store/hooks';

/** Whether the viewer gets to the page where a location sells its credits. It may be another one than that of the page. */
export function useIsMemberAreaOpen(organizationId = '') {
  const userRef = useSelectorUserRef();
  const organization = useAppSelector((state) => selectOrganizationById(state, organizationId));
  const membership = useAppSelector((state) => selectMembershipByOrganizationId(state, organizationId));
  return hasMembershipRoleMembershipAccess(membership?.roleType, organization, userRef);
}
