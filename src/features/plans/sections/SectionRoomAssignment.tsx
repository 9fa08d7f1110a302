import { useIntl } from 'react-intl';
import { fetchRoomsGet } from '@/data/calls/fetchRoomsGet';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useLoad } from '@/data/hooks/useLoad';
import { useSelectorRoomsByOrganizationIdInProps } from '@/data/selectors/rooms';
import { type AssignmentProps, SectionResourceAssignment } from './SectionResourceAssignment';

export function SectionRoomAssignment(props: AssignmentProps) {
  const intl = useIntl();
  const organizationId = useOrganizationContext().organization.id;
  return (
    <SectionResourceAssignment
      {...props}
      load={useLoad(fetchRoomsGet, { organizationId })}
      resources={useSelectorRoomsByOrganizationIdInProps({ organizationId })}
      header={intl.formatMessage({ defaultMessage: 'Room Assignment' })}
      footer={intl.formatMessage({ defaultMessage: 'Assigned rooms are visible to company members only.' })}
      labelTitle={intl.formatMessage({ defaultMessage: 'Select Rooms' })}
    />
  );
}
