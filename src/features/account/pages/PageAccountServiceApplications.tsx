import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { PageAccountHistory } from '@/features/account/sections/PageAccountHistory';
import { PageBodyOrders } from '@/features/shop/sections/PageBodyOrders';

export default function PageAccountServiceApplications() {
  const intl = useIntl();
  useTrackAmplitudePageOpenEvent('Account Orders Opened');
  return (
    <PageAccountHistory title={intl.formatMessage({ defaultMessage: 'Orders' })}>
      {(own) => <PageBodyOrders filters={own} />}
    </PageAccountHistory>
  );
}
