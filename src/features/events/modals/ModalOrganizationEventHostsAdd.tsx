import { useMemberships } from '@/data/hooks/useMemberships';
import { EVENT_ROLE_TYPE_HOST } from '@/data/records/eventUser';
import { useSelectorEventUsers } from '@/data/selectors/events';
import { useAppDispatch } from '@/data/store/hooks';
import { PeoplePicker } from '@/features/community/sections/PeoplePicker';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { fetchEventUsersHostsAdd } from '../api/fetchEventUsersHostsAdd';

function ModalOrganizationEventHostsAdd({ route }: ModalProps<{ eventId: string; organizationId: string }>) {
  const { eventId, organizationId } = route.params;
  const dispatch = useAppDispatch();
  const people = useSelectorEventUsers(eventId);
  const hostIds = people.filter(({ role }) => role === EVENT_ROLE_TYPE_HOST).map(({ userRef }) => userRef);
  const members = useMemberships(organizationId);

  return (
    <PeoplePicker
      {...members}
      memberships={members.memberships.filter(({ userRef }) => !hostIds.includes(userRef))}
      save={(chosen) =>
        dispatch(
          fetchEventUsersHostsAdd({
            eventId,
            eventUsers: chosen.map(({ userRef }) => ({ role: EVENT_ROLE_TYPE_HOST, userRef })),
            organizationId,
          }),
        )
      }
    />
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationEventHostsAdd);
