import { useIntl } from 'react-intl';
import type { Memberships } from '@/data/hooks/useMemberships';
import { Multiselect } from '@/ui/inputs/Multiselect';
import type { Invitee } from '../rules/bookingPeople';

interface MultiselectInviteesProps {
  invitees: Invitee[];
  /** The members of the location, from whom they come. */
  members: Memberships;
  /** Ids of the people who are invited. */
  selected: string[];
  onSelect: (userIds: string[]) => void;
  header?: string;
  isDisabled?: boolean;
}

/**
 * Who is invited to a booking, and a button to choose them; nothing where nobody can be. It has its place before that is
 * known: what is below must not move under somebody's finger.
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
