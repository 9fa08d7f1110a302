import { fetchMembershipsGet } from '@/data/calls/fetchMembershipsGet';
import { isMembershipRoleTypeAdmin } from '@/data/helpers/access';
import { usePlace } from '@/data/hooks/place';
import { usePageAnswer } from '@/data/hooks/usePageAnswer';
import { useSelectorMembershipsByOrganizationIdInRoute } from '@/data/selectors/memberships';
import { useAppDispatch } from '@/data/store/hooks';

/** Tells administrators whether nobody hears of new tickets, once that is known. */
export function useSupportManagers() {
  const dispatch = useAppDispatch();
  const { isAdmin, organization } = usePlace();
  const { answer, reload } = usePageAnswer(
    (place: { organizationId: string }) => dispatch(fetchMembershipsGet(place)),
    isAdmin ? { organizationId: organization.id } : undefined,
  );
  const isChosen = useSelectorMembershipsByOrganizationIdInRoute().some(
    ({ isSupportManager, roleType }) => isSupportManager && isMembershipRoleTypeAdmin(roleType),
  );
  return { isMissing: answer !== undefined && !isChosen, reload };
}
