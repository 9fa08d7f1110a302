import { useIntl } from 'react-intl';
import { hasMembershipRoleVisitorsAccess } from '@/data/access/access';
import { fetchMembershipsGet } from '@/data/calls/fetchMembershipsGet';
import { fetchOrganizationGet } from '@/data/calls/fetchOrganizationGet';
import { useLoad } from '@/data/hooks/useLoad';
import type { User } from '@/data/records/user';
import { useSelectorMembershipsWithUserByOrganizationIdInRoute } from '@/data/selectors/memberships';
import { selectOrganizationById } from '@/data/selectors/organizations';
import { useAppSelector } from '@/data/store/hooks';
import { getUserFullNameOrDeleted } from '@/data/texts/names';
import { getSearchableText, getSearchResults, getUserBasicInfo, isQueryLongEnough } from '@/data/texts/search';
import { isStringTrimmedEmpty } from '@/data/texts/texts';
import { SearchPicker } from '@/ui/modals/SearchPicker';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { ListItemRadioButton } from '@/ui/rows/ListItemRadioButton';
import { BUTTON_FULL_ANDROID_HEIGHT } from '@/ui/rows/rowHeights';

interface HostParameters {
  host?: User;
  organizationId: string;
  onSelect: (host: User) => void;
}

/**
 * Search for a member who can receive visitors. Lists members only after a name is typed, so that visitors can't browse
 * all of them.
 */
export default function ModalOrganizationVisitHostSelectNative({ route }: ModalProps<HostParameters>) {
  const { host, onSelect, organizationId } = route.params;
  const intl = useIntl();
  const close = useCloseScreen();
  const organization = useAppSelector((state) => selectOrganizationById(state, organizationId));
  // Refetch the location, because a display runs for weeks, and nothing else updates the settings there.
  useLoad(fetchOrganizationGet, { organizationId });
  const load = useLoad(fetchMembershipsGet, { organizationId });
  const memberships = useSelectorMembershipsWithUserByOrganizationIdInRoute();

  const getPromptText = (searchValue: string) => {
    if (isStringTrimmedEmpty(searchValue))
      return intl.formatMessage({ defaultMessage: 'Start typing to search for a host.' });
    return isQueryLongEnough(searchValue) ? undefined : intl.formatMessage({ defaultMessage: 'Type more characters.' });
  };

  return (
    <SearchPicker
      autoFocus
      load={load}
      items={memberships.filter(
        ({ roleType, user }) => !user?.deleteDate && hasMembershipRoleVisitorsAccess(roleType, organization),
      )}
      search={(members, searchValue) =>
        getSearchResults(members, searchValue, ({ user }) => getSearchableText(getUserBasicInfo(user)))
      }
      getPromptText={getPromptText}
      rowHeight={BUTTON_FULL_ANDROID_HEIGHT}
      renderRow={({ company, user }) => (
        <ListItemRadioButton
          label={getUserFullNameOrDeleted({ intl, user })}
          description={company?.title}
          isChecked={user?.id === host?.id}
          onTap={() => {
            if (user) onSelect(user);
            close();
          }}
        />
      )}
    />
  );
}
