import { isMembershipRoleTypeAdmin } from '@/data/access/access';
import { fetchMembershipsGet } from '@/data/calls/fetchMembershipsGet';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { usePageResponse } from '@/data/hooks/usePageResponse';
import { useSelectorMembershipsByOrganizationIdInRoute } from '@/data/selectors/memberships';
import { useAppDispatch } from '@/data/store/hooks';

/** Returns whether the location has no support managers. Only fetched for administrators. */
export function useSupportManagersStatus() {
  const dispatch = useAppDispatch();
  const { isAdmin, organization } = useOrganizationContext();
  const { response, reload } = usePageResponse(
    (location: { organizationId: string }) => dispatch(fetchMembershipsGet(location)),
    isAdmin ? { organizationId: organization.id } : undefined,
  );
  const isChosen = useSelectorMembershipsByOrganizationIdInRoute().some(
    ({ isSupportManager, roleType }) => isSupportManager && isMembershipRoleTypeAdmin(roleType),
  );
  return { isMissing: response !== undefined && !isChosen, reload };
}
