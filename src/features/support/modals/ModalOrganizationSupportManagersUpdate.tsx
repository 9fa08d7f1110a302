import { isMembershipRoleTypeAdmin } from '@/data/helpers/access';
import { useMemberships } from '@/data/hooks/useMemberships';
import { useAppDispatch } from '@/data/store/hooks';
import { PeoplePicker } from '@/features/community/sections/PeoplePicker';
import type { ModalProps } from '@/ui/navigation/screen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { fetchSupportManagersUpdate } from '../api/fetchSupportManagersUpdate';

/** Chooses the administrators who hear of new tickets. */
function ModalOrganizationSupportManagersUpdate({ route }: ModalProps<{ organizationId: string }>) {
  const { organizationId } = route.params;
  const dispatch = useAppDispatch();
  const memberships = useMemberships(organizationId);

  return (
    <PeoplePicker
      // Somebody who is no administrator any more stays in the list, to be unticked.
      memberships={memberships.filter(
        ({ isSupportManager, roleType }) => isSupportManager || isMembershipRoleTypeAdmin(roleType),
      )}
      isChosen={({ isSupportManager }) => isSupportManager}
      save={(chosen) => dispatch(fetchSupportManagersUpdate({ memberships: chosen, organizationId }))}
    />
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationSupportManagersUpdate);
