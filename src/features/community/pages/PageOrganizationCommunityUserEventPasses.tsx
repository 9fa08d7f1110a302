import { useIntl } from 'react-intl';
import { usePlace } from '@/data/hooks/place';
import { eventPassHistory } from '@/features/events/sections/eventPassHistory';
import { MemberHistory } from '../frames/MemberHistory';

export default function PageOrganizationCommunityUserEventPasses() {
  const intl = useIntl();
  return (
    <MemberHistory
      title={intl.formatMessage({ defaultMessage: 'Tickets' })}
      isEnabled={usePlace().organization.eventsEnabled === true}
      history={eventPassHistory}
    />
  );
}
