import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useAutosavedText } from '@/data/hooks/useAutosavedText';
import type { Membership } from '@/data/records/membership';
import { useSelectorMembershipRealByOrganizationIdAndUserIdInRoute } from '@/data/selectors/memberships';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { MembershipLoadGate } from '../frames/MembershipLoadGate';
import { SectionBillingDetails } from '../sections/SectionBillingDetails';

/** Settings for a member's own invoices. */
export default function PageOrganizationMembershipUserSettings() {
  const intl = useIntl();
  const membership = useSelectorMembershipRealByOrganizationIdAndUserIdInRoute();
  useTrackAmplitudePageOpenEvent('Membership Member Settings Opened');

  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Settings' })} />
      <MembershipLoadGate isAboutOwnPayments hasAccess={membership !== undefined}>
        {membership && <MembershipSettings membership={membership} />}
      </MembershipLoadGate>
    </>
  );
}

function MembershipSettings({ membership }: { membership: Membership }) {
  const intl = useIntl();
  const label = intl.formatMessage({ defaultMessage: 'Billing Details' });
  const billingAddress = useAutosavedText('membership', membership, 'billingAddress', label);

  return (
    <PageBodyScrollView>
      <SectionBillingDetails field={billingAddress} />
    </PageBodyScrollView>
  );
}
