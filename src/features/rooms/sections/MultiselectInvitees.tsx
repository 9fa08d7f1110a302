import { useIntl } from 'react-intl';
import type { Memberships } from '@/data/hooks/useMemberships';
import { Multiselect } from '@/ui/inputs/Multiselect';
import type { Invitee } from '../rules/bookingPeople';

interface MultiselectInviteesProps {
  invitees: Invitee[];
  /** Members of the location, from whom the invitees are selected. */
  members: Memberships;
  /** User ids. */
  selected: string[];
  onSelect: (userIds: string[]) => void;
  header?: string;
  isDisabled?: boolean;
}

/**
 * Attendees of a booking, with a button to select them. Hidden if nobody can be invited. Already rendered while the
 * members are loading, so that the fields below don't move when the user taps them.
 */
export function MultiselectInvitees({
  invitees,
  members: { areMissing, load },
  selected,
  onSelect,
  isDisabled,
  ...section
}: MultiselectInviteesProps) {
  const intl = useIntl();
  const isToCome = areMissing && load.isLoading;
  if (!invitees.length && !isToCome) return null;
  return (
    <Multiselect
      {...section}
      isDisabled={isDisabled || isToCome}
      withPhoto
      items={invitees}
      itemsIdsSelected={selected}
      onItemsSelect={({ itemsIdsSelected }) => onSelect(itemsIdsSelected)}
      labelSelectNative={intl.formatMessage({ defaultMessage: 'Select' })}
      labelTitle={intl.formatMessage({ defaultMessage: 'Select Invitees' })}
      footer={selected.length ? undefined : intl.formatMessage({ defaultMessage: 'Invitees not selected.' })}
    />
  );
}
