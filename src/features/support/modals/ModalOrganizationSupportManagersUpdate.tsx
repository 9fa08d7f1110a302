import { isMembershipRoleTypeAdmin } from '@/data/access/access';
import { useMemberships } from '@/data/hooks/useMemberships';
import type { Membership } from '@/data/records/membership';
import { useAppDispatch } from '@/data/store/hooks';
import { PeoplePicker } from '@/features/community/sections/PeoplePicker';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { changeSupportManagers } from '../api/changeSupportManagers';

const isManager = ({ isSupportManager = false }: Membership) => isSupportManager;

/** Chooses the administrators who hear of new tickets. */
function ModalOrganizationSupportManagersUpdate({ route }: ModalProps<{ organizationId: string }>) {
  const { organizationId } = route.params;
  const dispatch = useAppDispatch();
  const people = useMemberships(organizationId);
  const { memberships } = people;

  return (
    <PeoplePicker
      {...people}
      // Somebody who is no administrator any more stays in the list, to be unticked.
      memberships={memberships.filter(
        ({ isSupportManager, roleType }) => isSupportManager || isMembershipRoleTypeAdmin(roleType),
      )}
      isChosen={isManager}
      save={(managers) => {
        const opened = { managers: memberships.filter(isManager) };
        return dispatch(changeSupportManagers({ organizationId, opened, edited: { managers } }));
      }}
    />
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationSupportManagersUpdate);
