import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { orderHistory } from '@/features/shop/sections/orderHistory';
import { MemberHistory } from '../frames/MemberHistory';

export default function PageOrganizationCommunityUserServiceApplications() {
  const intl = useIntl();
  return (
    <MemberHistory
      title={intl.formatMessage({ defaultMessage: 'Orders' })}
      isEnabled={useOrganizationContext().organization.servicesEnabled === true}
      history={orderHistory}
    />
  );
}
