import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { usePlace } from '@/data/hooks/place';
import { useSelectorMembershipRealByOrganizationIdAndUserIdInRoute } from '@/data/selectors/memberships';
import { MembershipLadder } from '@/features/membership/frames/MembershipLadder';
import { isMembershipUserBillsMainPermission } from '@/features/membership/rules/permissions';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { PageBodyBills } from '../sections/PageBodyBills';

/** The viewer's own invoices. */
export default function PageOrganizationMembershipUserBillsMain() {
  const intl = useIntl();
  const { organization } = usePlace();
  const membershipReal = useSelectorMembershipRealByOrganizationIdAndUserIdInRoute();
  useTrackAmplitudePageOpenEvent('Membership Member Invoices Opened');
  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Invoices' })} />
      <MembershipLadder
        isAboutOwnPayments
        hasAccess={isMembershipUserBillsMainPermission({ membershipReal, organization })}
      >
        {membershipReal && <PageBodyBills owner={{ membershipId: membershipReal.id }} payer={membershipReal} />}
      </MembershipLadder>
    </>
  );
}
