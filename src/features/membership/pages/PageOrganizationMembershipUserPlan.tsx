import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useSelectorMembershipRealByOrganizationIdAndUserIdInRoute } from '@/data/selectors/memberships';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { MembershipLoadGate } from '../frames/MembershipLoadGate';
import { PageBodySubscription } from '../sections/PageBodySubscription';

export default function PageOrganizationMembershipUserPlan() {
  const intl = useIntl();
  const membership = useSelectorMembershipRealByOrganizationIdAndUserIdInRoute();
  useTrackAmplitudePageOpenEvent('Membership Member Subscription Opened');
  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Subscription' })} />
      <MembershipLoadGate>
        <PageBodySubscription subscriber={membership} />
      </MembershipLoadGate>
    </>
  );
}
