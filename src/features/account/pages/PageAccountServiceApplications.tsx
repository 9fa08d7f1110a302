import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { PageAccountHistory } from '@/features/account/sections/PageAccountHistory';
import { orderHistory } from '@/features/shop/sections/orderHistory';

export default function PageAccountServiceApplications() {
  const intl = useIntl();
  useTrackAmplitudePageOpenEvent('Account Orders Opened');
  return <PageAccountHistory title={intl.formatMessage({ defaultMessage: 'Orders' })} history={orderHistory} />;
}
