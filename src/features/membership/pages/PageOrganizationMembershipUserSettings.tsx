import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useSelfSavingText } from '@/data/hooks/useSelfSavingText';
import type { Membership } from '@/data/records/membership';
import { useSelectorMembershipRealByOrganizationIdAndUserIdInRoute } from '@/data/selectors/memberships';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { MembershipLadder } from '../frames/MembershipLadder';
import { SectionBillingDetails } from '../sections/SectionBillingDetails';

/** How a member wants their own invoices to read. */
export default function PageOrganizationMembershipUserSettings() {
  const intl = useIntl();
  const membership = useSelectorMembershipRealByOrganizationIdAndUserIdInRoute();
  useTrackAmplitudePageOpenEvent('Membership Member Settings Opened');

  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Settings' })} />
      <MembershipLadder isAboutOwnPayments hasAccess={membership !== undefined}>
        {membership && <MembershipSettings membership={membership} />}
      </MembershipLadder>
    </>
  );
}

function MembershipSettings({ membership }: { membership: Membership }) {
  const billingAddress = useSelfSavingText('membership', membership, 'billingAddress');

  return (
    <PageBodyScrollView>
      <SectionBillingDetails field={billingAddress} />
    </PageBodyScrollView>
  );
}
