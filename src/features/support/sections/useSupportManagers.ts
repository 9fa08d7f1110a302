import { fetchMembershipsGet } from '@/data/calls/fetchMembershipsGet';
import { isMembershipRoleTypeAdmin } from '@/data/helpers/access';
import { usePlace } from '@/data/hooks/place';
import { useLatestAnswer } from '@/data/hooks/useLatestAnswer';
import { usePageWakes } from '@/data/hooks/useWakes';
import { useSelectorMembershipsByOrganizationIdInRoute } from '@/data/selectors/memberships';
import { useAppDispatch } from '@/data/store/hooks';

/** Tells administrators whether nobody hears of new tickets, once that is known. */
export function useSupportManagers() {
  const dispatch = useAppDispatch();
  const { isAdmin, organization } = usePlace();
  const wakes = usePageWakes();
  const { answer, reload } = useLatestAnswer(
    ({ organizationId }: { organizationId: string; wakes: number }) =>
      dispatch(fetchMembershipsGet({ organizationId })),
    isAdmin ? { organizationId: organization.id, wakes } : undefined,
  );
  const isChosen = useSelectorMembershipsByOrganizationIdInRoute().some(
    ({ isSupportManager, roleType }) => isSupportManager && isMembershipRoleTypeAdmin(roleType),
  );
  return { isMissing: answer !== undefined && !isChosen, reload };
}
