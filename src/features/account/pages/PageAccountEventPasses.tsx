import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { PageAccountHistory } from '@/features/account/sections/PageAccountHistory';
import { eventPassHistory } from '@/features/events/sections/eventPassHistory';

export default function PageAccountEventPasses() {
  const intl = useIntl();
  useTrackAmplitudePageOpenEvent('Account Tickets Opened');
  return <PageAccountHistory title={intl.formatMessage({ defaultMessage: 'Tickets' })} history={eventPassHistory} />;
}
