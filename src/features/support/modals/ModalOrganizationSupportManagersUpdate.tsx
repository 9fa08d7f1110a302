import { isMembershipRoleTypeAdmin } from '@/data/access/access';
import { useMemberships } from '@/data/hooks/useMemberships';
import type { Membership } from '@/data/records/membership';
import { useAppDispatch } from '@/data/store/hooks';
import { PeoplePicker } from '@/features/community/sections/PeoplePicker';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { editSupportManagers } from '../api/editSupportManagers';

const getIsSupportManager = ({ isSupportManager = false }: Membership) => isSupportManager;

/** Selects the administrators who are notified about new tickets. */
function ModalOrganizationSupportManagersUpdate({ route }: ModalProps<{ organizationId: string }>) {
  const { organizationId } = route.params;
  const dispatch = useAppDispatch();
  const people = useMemberships(organizationId);
  const { memberships } = people;

  return (
    <PeoplePicker
      {...people}
      // Managers who are no longer administrators stay in the list, so that they can be deselected.
      memberships={memberships.filter(
        ({ isSupportManager, roleType }) => isSupportManager || isMembershipRoleTypeAdmin(roleType),
      )}
      isChosen={getIsSupportManager}
      save={(managers) => {
        const opened = { managers: memberships.filter(getIsSupportManager) };
        return dispatch(editSupportManagers({ organizationId, opened, edited: { managers } }));
      }}
    />
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationSupportManagersUpdate);
