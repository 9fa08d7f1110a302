import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { fetchMembershipMyGet } from '@/data/calls/fetchMembershipMyGet';
import { hasMembershipRoleMembershipAccess } from '@/data/helpers/access';
import { usePlace } from '@/data/hooks/place';
import { useLoad } from '@/data/hooks/useLoad';
import { useSelectorMembershipRealByOrganizationIdAndUserIdInRoute } from '@/data/selectors/memberships';
import { PageBodySubscription } from '@/features/plans/sections/PageBodySubscription';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { PageBodyRefused } from '@/ui/pages/PageBodyRefused';

/** The viewer's own subscription at a location. */
export default function PageOrganizationMembershipUserPlan() {
  const intl = useIntl();
  const { organization, roleType, userRef } = usePlace();
  const membership = useSelectorMembershipRealByOrganizationIdAndUserIdInRoute();
  useLoad(fetchMembershipMyGet, { organizationId: organization.id });
  useTrackAmplitudePageOpenEvent('Membership Member Subscription Opened');
  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Subscription' })} />
      {hasMembershipRoleMembershipAccess(roleType, organization, userRef) ? (
        <PageBodySubscription subscriber={membership} />
      ) : (
        <PageBodyRefused />
      )}
    </>
  );
}
