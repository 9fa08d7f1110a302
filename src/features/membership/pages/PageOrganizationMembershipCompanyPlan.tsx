import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { usePlace } from '@/data/hooks/place';
import { PageBodySubscription } from '@/features/plans/sections/PageBodySubscription';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { isMembershipCompanyPlanPermission } from '../rules/permissions';
import { PageBodyCompany } from '../sections/PageBodyCompany';

/** The subscription of the viewer's company. */
export default function PageOrganizationMembershipCompanyPlan() {
  const intl = useIntl();
  useTrackAmplitudePageOpenEvent('Membership Company Subscription Opened');
  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Subscription' })} />
      <PageBodyCompany isPermitted={isMembershipCompanyPlanPermission(usePlace())}>
        {(company) => <PageBodySubscription subscriber={company} planPurchaseAsBusiness />}
      </PageBodyCompany>
    </>
  );
}
