import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useSelectorMembershipRealByOrganizationIdAndUserIdInRoute } from '@/data/selectors/memberships';
import { MembershipLoadGate } from '@/features/membership/frames/MembershipLoadGate';
import { isMembershipUserBillsMainPermission } from '@/features/membership/rules/permissions';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { PageBodyBills } from '../sections/PageBodyBills';

export default function PageOrganizationMembershipUserBillsMain() {
  const intl = useIntl();
  const { organization } = useOrganizationContext();
  const membershipReal = useSelectorMembershipRealByOrganizationIdAndUserIdInRoute();
  useTrackAmplitudePageOpenEvent('Membership Member Invoices Opened');
  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Invoices' })} />
      <MembershipLoadGate
        isAboutOwnPayments
        hasAccess={isMembershipUserBillsMainPermission({ membershipReal, organization })}
      >
        {membershipReal && <PageBodyBills owner={{ membershipId: membershipReal.id }} payer={membershipReal} />}
      </MembershipLoadGate>
    </>
  );
}
