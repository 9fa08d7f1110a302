import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useMemberships } from '@/data/hooks/useMemberships';
import type { Ticket } from '@/data/records/ticket';
import { disambiguateNames, getUserFullNameOrDeleted } from '@/data/texts/names';
import { ListItemSelect } from '@/ui/inputs/ListItemSelect';
import { NOT_SELECTED, withEmptyItem } from '@/ui/inputs/selectItems';
import { SectionLoadStatus } from '@/ui/sections/SectionLoadStatus';
import { getAssigneeCandidates } from '../rules/getAssigneeCandidates';

interface SelectAssigneeProps {
  label: string;
  ticket: Ticket;
  isDisabled: boolean;
  /** Called with the id of the new assignee, or null to remove the assignee. */
  onChange: (userRef: string | null) => void;
}

export function SelectAssignee({
  ticket: { userAssignee, userRefAssignee },
  isDisabled,
  onChange,
  ...field
}: SelectAssigneeProps) {
  const intl = useIntl();
  const { memberships, load, areMissing } = useMemberships(useOrganizationContext().organization.id);
  const candidates = getAssigneeCandidates(memberships, userAssignee);
  return (
    <>
      <ListItemSelect
        {...field}
        isDisabled={isDisabled || (areMissing && load.isLoading)}
        withPhoto
        items={withEmptyItem(
          intl,
          disambiguateNames(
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
      {areMissing && load.error && <SectionLoadStatus load={load} />}
    </>
  );
}
