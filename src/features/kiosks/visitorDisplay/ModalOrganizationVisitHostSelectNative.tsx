import { useState } from 'react';
import { useIntl } from 'react-intl';
import { getUserFullNameOrDeleted } from '@/data/helpers/names';
import { getSearchLabel, getSearchResults, getUserBasicInfo } from '@/data/helpers/search';
import type { User } from '@/data/records/user';
import { useSelectorMembershipsWithUserByOrganizationIdInRoute } from '@/data/selectors/memberships';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton } from '@/ui/headers/headerButtons';
import type { ModalProps } from '@/ui/navigation/screen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { ListItemRadioButton } from '@/ui/rows/ListItemRadioButton';
import { BUTTON_FULL_ANDROID_HEIGHT } from '@/ui/rows/rowHeights';
import { SectionGroupFlatList } from '@/ui/sections/SectionGroupFlatList';

interface HostParameters {
  /** The one chosen so far. */
  host?: User;
  organizationId: string;
  onSelect: (host: User) => void;
}

/** Finds a member by name. Nobody can read here who belongs to the location. */
export default function ModalOrganizationVisitHostSelectNative({ route }: ModalProps<HostParameters>) {
  const { host, onSelect } = route.params;
  const intl = useIntl();
  const close = useCloseScreen();
  const [searchValue, setSearchValue] = useState('');
  const memberships = useSelectorMembershipsWithUserByOrganizationIdInRoute();

  const query = searchValue.trim();
  const hosts = memberships.filter(({ user }) => !user?.deleteDate);
  const found =
    query.length > 1 ? getSearchResults(hosts, query, ({ user }) => getSearchLabel(getUserBasicInfo(user))) : [];

  const getEmptyText = () => {
    if (query.length === 0) return intl.formatMessage({ defaultMessage: 'Start typing to search for a host.' });
    if (query.length === 1) return intl.formatMessage({ defaultMessage: 'Type more characters.' });
    return intl.formatMessage({ id: 'utils-search-nothing-found', defaultMessage: 'Nothing found.' });
  };

  return (
    <>
      <HeaderForModals
        leftButtons={[getModalCloseButton({ intl, onTap: close })]}
        searchBar={{ onChange: setSearchValue, autoFocus: true }}
      />
      <SectionGroupFlatList
        items={found}
        rowHeight={BUTTON_FULL_ANDROID_HEIGHT}
        keyboardDismissMode="on-drag"
        renderRow={({ item: { company, user } }) => (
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
        ListEmptyComponent={<PageBodyNoData text={getEmptyText()} />}
      />
    </>
  );
}
