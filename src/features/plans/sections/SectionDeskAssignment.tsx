import { useIntl } from 'react-intl';
import { fetchDesksGet } from '@/data/calls/fetchDesksGet';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useLoad } from '@/data/hooks/useLoad';
import { useSelectorDesksByOrganizationIdInProps } from '@/data/selectors/desks';
import { type AssignmentProps, SectionResourceAssignment } from './SectionResourceAssignment';

export function SectionDeskAssignment(props: AssignmentProps) {
  const intl = useIntl();
  const organizationId = useOrganizationContext().organization.id;
  return (
    <SectionResourceAssignment
      {...props}
      load={useLoad(fetchDesksGet, { organizationId })}
      resources={useSelectorDesksByOrganizationIdInProps({ organizationId })}
      header={intl.formatMessage({ defaultMessage: 'Desk Assignment' })}
      footer={intl.formatMessage({ defaultMessage: 'Assigned desks are visible to company members only.' })}
      labelTitle={intl.formatMessage({ defaultMessage: 'Select Desks' })}
    />
  );
}
