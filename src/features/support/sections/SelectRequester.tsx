import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useSelectorMembershipsWithUserByOrganizationIdInRoute } from '@/data/selectors/memberships';
import { SelectMember } from '@/features/community/sections/SelectMember';
import { getRequesterWarning } from '../rules/getRequesterWarning';

interface SelectRequesterProps {
  /** Id of the selected user. */
  selected: string;
  onChange: (userId: string) => void;
}

/** Selects the user for whom an administrator creates a ticket. */
export function SelectRequester({ selected, onChange }: SelectRequesterProps) {
  const intl = useIntl();
  const { organization, roleType, userRef } = useOrganizationContext();
  const memberships = useSelectorMembershipsWithUserByOrganizationIdInRoute();
  const roleOfRequester =
    selected === userRef ? roleType : memberships.find(({ user }) => user?.id === selected)?.roleType;
  return (
    <SelectMember
      label={intl.formatMessage({ defaultMessage: 'User' })}
      selected={selected}
      onChange={onChange}
      textWarning={getRequesterWarning(intl, roleOfRequester, organization.supportVisibilityType)}
    />
  );
}
