import { useState } from 'react';
import { useIntl } from 'react-intl';
import type { Memberships } from '@/data/hooks/useMemberships';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { Membership } from '@/data/records/membership';
import { disambiguateNames, getUserFullNameOrDeleted } from '@/data/texts/names';
import { getMembershipsSearchResults } from '@/data/texts/search';
import { isStringTrimmedEmpty } from '@/data/texts/texts';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalSaveButton } from '@/ui/headers/headerButtons';
import { CheckboxList } from '@/ui/modals/CheckboxList';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { SectionItemNotFound } from '@/ui/sections/SectionItemNotFound';
import { SectionLoadStatus } from '@/ui/sections/SectionLoadStatus';

/** `memberships` may be a subset of the members that `useMemberships` returns. */
interface PeoplePickerProps extends Memberships {
  /** Whether the member is selected initially. */
  isChosen?: (membership: Membership) => boolean | undefined;
  /** Saves the selection. The screen closes when the promise resolves. */
  save: (chosen: Membership[]) => Promise<unknown>;
}

/** A modal screen to search and select members of a location. */
export function PeoplePicker({ memberships, load, areMissing, isChosen, save }: PeoplePickerProps) {
  const intl = useIntl();
  const [searchValue, setSearchValue] = useState('');
  /** Selection changes of the user, by membership id. All other members follow `isChosen`, even if it changes later. */
  const [ticks, setTicks] = useState<ReadonlyMap<string, boolean>>(new Map());
  const tapped = [...ticks.keys()];
  /** In the order of selection. */
  const chosen = memberships
    .filter((membership) => ticks.get(getId(membership)) ?? isChosen?.(membership))
    .sort((one, other) => tapped.indexOf(getId(one)) - tapped.indexOf(getId(other)));
  const people = disambiguateNames(
    memberships.map((membership) => ({
      id: getId(membership),
      label: getUserFullNameOrDeleted({ intl, user: membership.user }),
      email: membership.user?.email,
      description: membership.company?.title,
      photoUrl: membership.user?.photoUrl,
    })),
  );
  const found = new Set(getMembershipsSearchResults(memberships, searchValue).map(getId));
  const { submit, isSubmitting } = useSubmit(() => save(chosen), { onSuccess: useCloseScreen() });

  const getEmpty = () => {
    if (areMissing) return <SectionLoadStatus load={load} />;
    return isStringTrimmedEmpty(searchValue) ? undefined : <SectionItemNotFound />;
  };

  return (
    <>
      <HeaderForModals
        searchBar={{ onChange: setSearchValue }}
        rightButtons={[
          getModalSaveButton({ intl, enabled: memberships.length > 0, isLoading: isSubmitting, onTap: submit }),
        ]}
      />
      <CheckboxList
        items={areMissing ? [] : people.filter(({ id }) => found.has(id))}
        selected={chosen.map(getId)}
        onChange={(ids, id) => {
          const others = [...ticks].filter(([other]) => other !== id);
          setTicks(new Map([...others, [id, ids.includes(id)]]));
        }}
        withPhoto
        isDisabled={isSubmitting}
        empty={getEmpty()}
      />
    </>
  );
}

const getId = ({ id }: Membership) => String(id);
