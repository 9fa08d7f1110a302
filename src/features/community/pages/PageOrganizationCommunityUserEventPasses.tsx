import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { eventPassHistory } from '@/features/events/sections/eventPassHistory';
import { MemberHistory } from '../frames/MemberHistory';

export default function PageOrganizationCommunityUserEventPasses() {
  const intl = useIntl();
  return (
    <MemberHistory
      title={intl.formatMessage({ defaultMessage: 'Tickets' })}
      isEnabled={useOrganizationContext().organization.eventsEnabled === true}
      history={eventPassHistory}
    />
  );
}
