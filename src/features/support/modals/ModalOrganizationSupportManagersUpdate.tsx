import { useState } from 'react';
import { useIntl } from 'react-intl';
import { isMembershipRoleTypeAdmin } from '@/data/helpers/access';
import { getUserFullNameOrDeleted } from '@/data/helpers/names';
import { getMembershipsSearchResults } from '@/data/helpers/search';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { Membership } from '@/data/records/membership';
import { useAppDispatch } from '@/data/store/hooks';
import { useMemberships } from '@/features/community/sections/useMemberships';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalSaveButton } from '@/ui/headers/headerButtons';
import { CheckboxList } from '@/ui/modals/CheckboxList';
import type { ModalProps } from '@/ui/navigation/screen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { fetchSupportManagersUpdate } from '../api/fetchSupportManagersUpdate';

/** Chooses the administrators who hear of new tickets. */
function ModalOrganizationSupportManagersUpdate({ route }: ModalProps<{ organizationId: string }>) {
  const { organizationId } = route.params;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const [searchValue, setSearchValue] = useState('');
  /** What was tapped; everybody else is what the server says, also when it says so later. */
  const [ticks, setTicks] = useState<Record<string, boolean>>({});

  // Somebody who is no administrator any more stays in the list, to be unticked.
  const candidates = useMemberships(organizationId).filter(
    ({ isSupportManager, roleType }) => isSupportManager || isMembershipRoleTypeAdmin(roleType),
  );
  const chosen = candidates.filter(({ id, isSupportManager }) => ticks[id] ?? isSupportManager);
  const { submit, isSubmitting } = useSubmit(
    () => dispatch(fetchSupportManagersUpdate({ memberships: chosen, organizationId })),
    { onSuccess: useCloseScreen() },
  );

  return (
    <>
      <HeaderForModals
        searchBar={{ onChange: setSearchValue }}
        rightButtons={[getModalSaveButton({ intl, enabled: candidates.length > 0 && !isSubmitting, onTap: submit })]}
      />
      <CheckboxList
        items={getMembershipsSearchResults(candidates, searchValue).map(({ id, user }) => ({
          id: String(id),
          label: getUserFullNameOrDeleted({ intl, user }),
          photoUrl: user?.photoUrl,
        }))}
        selected={chosen.map(getId)}
        onChange={(ids, id) => setTicks({ ...ticks, [id]: ids.includes(id) })}
        withPhoto
        emptyText={candidates.length > 0 ? intl.formatMessage({ defaultMessage: 'Nothing found.' }) : undefined}
      />
    </>
  );
}

const getId = ({ id }: Membership) => String(id);

export default withMiddlewareLoginRequired(ModalOrganizationSupportManagersUpdate);
