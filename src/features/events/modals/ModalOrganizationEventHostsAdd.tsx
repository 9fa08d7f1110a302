import { useState } from 'react';
import { useIntl } from 'react-intl';
import { getUserFullNameOrDeleted } from '@/data/helpers/names';
import { getMembershipsSearchResults } from '@/data/helpers/search';
import { isStringTrimmedEmpty } from '@/data/helpers/texts';
import { useSubmit } from '@/data/hooks/useSubmit';
import { EVENT_ROLE_TYPE_HOST } from '@/data/records/eventUser';
import { useSelectorEventUsers } from '@/data/selectors/events';
import { useAppDispatch } from '@/data/store/hooks';
import { useMemberships } from '@/features/bookings/sections/useMemberships';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalSaveButton } from '@/ui/headers/headerButtons';
import { CheckboxList } from '@/ui/modals/CheckboxList';
import type { ModalProps } from '@/ui/navigation/screen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { fetchEventUsersHostsAdd } from '../api/fetchEventUsersHostsAdd';

/** Makes members of the location hosts of an event. */
function ModalOrganizationEventHostsAdd({ route }: ModalProps<{ eventId: string; organizationId: string }>) {
  const { eventId, organizationId } = route.params;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const [searchValue, setSearchValue] = useState('');
  const [userIdsSelected, setUserIdsSelected] = useState<string[]>([]);
  const people = useSelectorEventUsers(eventId);
  const hostIds = people.filter(({ role }) => role === EVENT_ROLE_TYPE_HOST).map(({ userRef }) => userRef);
  const memberships = useMemberships(organizationId);
  const membershipsNotHosts = memberships.filter(({ user }) => user && !hostIds.includes(user.id));

  const { submit, isSubmitting } = useSubmit(
    () =>
      dispatch(
        fetchEventUsersHostsAdd({
          eventId,
          eventUsers: userIdsSelected.map((userRef) => ({ role: EVENT_ROLE_TYPE_HOST, userRef })),
          organizationId,
        }),
      ),
    { onSuccess: useCloseScreen() },
  );

  return (
    <>
      <HeaderForModals
        searchBar={{ onChange: setSearchValue }}
        rightButtons={[
          getModalSaveButton({ intl, enabled: membershipsNotHosts.length > 0 && !isSubmitting, onTap: submit }),
        ]}
      />
      <CheckboxList
        items={getMembershipsSearchResults(membershipsNotHosts, searchValue).map(({ company, user }) => ({
          id: user?.id ?? '',
          label: getUserFullNameOrDeleted({ intl, user }),
          description: company?.title,
          photoUrl: user?.photoUrl,
        }))}
        selected={userIdsSelected}
        onChange={setUserIdsSelected}
        withPhoto
        emptyText={
          isStringTrimmedEmpty(searchValue)
            ? undefined
            : intl.formatMessage({ id: 'utils-search-nothing-found', defaultMessage: 'Nothing found.' })
        }
      />
    </>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationEventHostsAdd);
