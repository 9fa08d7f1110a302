import { useState } from 'react';
import { useIntl } from 'react-intl';
import { getUserFullNameOrDeleted } from '@/data/helpers/names';
import { getMembershipsSearchResults } from '@/data/helpers/search';
import { isStringTrimmedEmpty } from '@/data/helpers/texts';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { Membership } from '@/data/records/membership';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalSaveButton } from '@/ui/headers/headerButtons';
import { CheckboxList } from '@/ui/modals/CheckboxList';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';

interface PeoplePickerProps {
  memberships: Membership[];
  /** By which a person is chosen. */
  getId: (membership: Membership) => string;
  /** The screen closes when it ends. */
  save: (ids: string[]) => Promise<unknown>;
}

/** The whole of a modal screen on which members of a location are looked up, and any number of them chosen. */
export function PeoplePicker({ memberships, getId, save }: PeoplePickerProps) {
  const intl = useIntl();
  const [searchValue, setSearchValue] = useState('');
  const [selected, setSelected] = useState<string[]>([]);
  const { submit, isSubmitting } = useSubmit(() => save(selected), { onSuccess: useCloseScreen() });

  return (
    <>
      <HeaderForModals
        searchBar={{ onChange: setSearchValue }}
        rightButtons={[getModalSaveButton({ intl, enabled: memberships.length > 0 && !isSubmitting, onTap: submit })]}
      />
      <CheckboxList
        items={getMembershipsSearchResults(memberships, searchValue).map((membership) => ({
          id: getId(membership),
          label: getUserFullNameOrDeleted({ intl, user: membership.user }),
          description: membership.company?.title,
          photoUrl: membership.user?.photoUrl,
        }))}
        selected={selected}
        onChange={setSelected}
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
