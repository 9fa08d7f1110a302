import { hasMembershipRoleMembershipAccess } from '@/data/access/access';
import { selectViewerMembership } from '@/data/selectors/memberships';
import { selectOrganizationById } from '@/data/selectors/organizations';
import { useSelectorUserRef } from '@/data/selectors/user';
import { useAppSelector } from '@/data/store/hooks';

/** Whether the user can open the page where a location sells credits. The location may differ from that of the page. */
export function useCanOpenMemberArea(organizationId = '') {
  const userRef = useSelectorUserRef();
  const organization = useAppSelector((state) => selectOrganizationById(state, organizationId));
  const membership = useAppSelector((state) => selectViewerMembership(state, organizationId));
  return hasMembershipRoleMembershipAccess(membership?.roleType, organization, userRef);
}
