import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { OwnCompanyLoadGate } from '../frames/OwnCompanyLoadGate';
import { isMembershipCompanyPlanPermission } from '../rules/permissions';
import { PageBodySubscription } from '../sections/PageBodySubscription';

export default function PageOrganizationMembershipCompanyPlan() {
  const intl = useIntl();
  useTrackAmplitudePageOpenEvent('Membership Company Subscription Opened');
  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Subscription' })} />
      <OwnCompanyLoadGate hasAccess={isMembershipCompanyPlanPermission(useOrganizationContext())}>
        {(company) => <PageBodySubscription subscriber={company} planPurchaseAsBusiness />}
      </OwnCompanyLoadGate>
    </>
  );
}
