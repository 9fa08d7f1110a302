import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { PageAccountHistory } from '@/features/account/sections/PageAccountHistory';
import { eventTicketHistory } from '@/features/events/sections/eventTicketHistory';

export default function PageAccountEventPasses() {
  const intl = useIntl();
  useTrackAmplitudePageOpenEvent('Account Tickets Opened');
  return <PageAccountHistory title={intl.formatMessage({ defaultMessage: 'Tickets' })} history={eventTicketHistory} />;
}
