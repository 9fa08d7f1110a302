import { useIntl } from 'react-intl';
import { Multiselect } from '@/ui/inputs/Multiselect';
import type { Invitee } from '../rules/bookingPeople';

interface MultiselectInviteesProps {
  invitees: Invitee[];
  /** Ids of the people who are invited. */
  selected: string[];
  onSelect: (userIds: string[]) => void;
  header?: string;
  isDisabled?: boolean;
}

/** Who is invited to a booking, and a button to choose them; nothing where nobody can be. */
export function MultiselectInvitees({ invitees, selected, onSelect, ...section }: MultiselectInviteesProps) {
  const intl = useIntl();
  if (!invitees.length) return null;
  return (
    <Multiselect
      {...section}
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
