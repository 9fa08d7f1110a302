import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { eventTicketHistory } from '@/features/events/sections/eventTicketHistory';
import { MemberHistory } from '../frames/MemberHistory';

export default function PageOrganizationCommunityUserEventPasses() {
  const intl = useIntl();
  return (
    <MemberHistory
      title={intl.formatMessage({ defaultMessage: 'Tickets' })}
      isEnabled={useOrganizationContext().organization.eventsEnabled === true}
      history={eventTicketHistory}
    />
  );
}
