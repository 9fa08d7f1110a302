import { useIntl } from 'react-intl';
import { usePlace } from '@/data/hooks/place';
import { orderHistory } from '@/features/shop/sections/orderHistory';
import { MemberHistory } from '../frames/MemberHistory';

export default function PageOrganizationCommunityUserServiceApplications() {
  const intl = useIntl();
  return (
    <MemberHistory
      title={intl.formatMessage({ defaultMessage: 'Orders' })}
      isEnabled={usePlace().organization.servicesEnabled === true}
      history={orderHistory}
    />
  );
}
