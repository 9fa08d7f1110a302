import { useIntl } from 'react-intl';
import { getUserFullNameOrDeleted, tellNamesakesApart } from '@/data/helpers/names';
import { usePlace } from '@/data/hooks/place';
import { useMemberships } from '@/data/hooks/useMemberships';
import type { Ticket } from '@/data/records/ticket';
import { ListItemSelect } from '@/ui/inputs/ListItemSelect';
import { getOptionalItems, NOT_SELECTED } from '@/ui/inputs/selectItems';
import { PartLoad } from '@/ui/sections/PartLoad';
import { getAssigneeCandidates } from '../rules/getAssigneeCandidates';

interface SelectAssigneeProps {
  label: string;
  ticket: Ticket;
  isDisabled: boolean;
  /** Hears the id of a user, or null when nobody is to work on it. */
  onChange: (userRef: string | null) => void;
}

/** Who works on a ticket. */
export function SelectAssignee({
  ticket: { userAssignee, userRefAssignee },
  isDisabled,
  onChange,
  ...field
}: SelectAssigneeProps) {
  const intl = useIntl();
  const { memberships, load, areMissing } = useMemberships(usePlace().organization.id);
  const candidates = getAssigneeCandidates(memberships, userAssignee);
  return (
    <>
      <ListItemSelect
        {...field}
        isDisabled={isDisabled || (areMissing && load.isLoading)}
        withPhoto
        items={getOptionalItems(
          intl,
          tellNamesakesApart(
            candidates.map((user) => ({
              key: user.id,
              value: user.id,
              label: getUserFullNameOrDeleted({ intl, user }),
              email: user.email,
              photoUrl: user.photoUrl,
            })),
          ),
        )}
        selected={userRefAssignee ?? NOT_SELECTED}
        onChange={(chosen) => onChange(chosen || null)}
      />
      {areMissing && load.error && <PartLoad load={load} />}
    </>
  );
}
