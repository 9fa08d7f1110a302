import { fetchMembershipsGet } from '@/data/calls/fetchMembershipsGet';
import { isMembershipRoleTypeAdmin } from '@/data/helpers/access';
import { applyEdits, getEdits } from '@/data/helpers/edits';
import { useMemberships } from '@/data/hooks/useMemberships';
import type { Membership } from '@/data/records/membership';
import { useAppDispatch } from '@/data/store/hooks';
import { PeoplePicker } from '@/features/community/sections/PeoplePicker';
import type { ModalProps } from '@/ui/navigation/screen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { fetchSupportManagersUpdate } from '../api/fetchSupportManagersUpdate';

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
      save={async (chosen) => {
        const edits = getEdits({ managers: chosen }, { managers: memberships.filter(isManager) });
        const { payload } = await dispatch(fetchMembershipsGet({ organizationId }));
        const { managers = [] } = applyEdits({ managers: payload.memberships.filter(isManager) }, edits);
        return dispatch(fetchSupportManagersUpdate({ memberships: managers, organizationId }));
      }}
    />
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationSupportManagersUpdate);
