import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { usePlace } from '@/data/hooks/place';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { MembershipCompanyLadder } from '../frames/MembershipCompanyLadder';
import { isMembershipCompanyPlanPermission } from '../rules/permissions';
import { PageBodySubscription } from '../sections/PageBodySubscription';

/** The subscription of the viewer's company. */
export default function PageOrganizationMembershipCompanyPlan() {
  const intl = useIntl();
  useTrackAmplitudePageOpenEvent('Membership Company Subscription Opened');
  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Subscription' })} />
      <MembershipCompanyLadder hasAccess={isMembershipCompanyPlanPermission(usePlace())}>
        {(company) => <PageBodySubscription subscriber={company} planPurchaseAsBusiness />}
      </MembershipCompanyLadder>
    </>
  );
}
