import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { changeMembership } from '@/data/calls/changeMembership';
import { useSelfSavingField } from '@/data/hooks/useSelfSavingField';
import type { Membership } from '@/data/records/membership';
import { useSelectorMembershipRealByOrganizationIdAndUserIdInRoute } from '@/data/selectors/memberships';
import { useAppDispatch } from '@/data/store/hooks';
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
  const dispatch = useAppDispatch();
  const billingAddress = useSelfSavingField({
    record: membership,
    name: 'billingAddress',
    save: (edit) => dispatch(changeMembership({ membershipId: membership.id, ...edit })),
  });

  return (
    <PageBodyScrollView>
      <SectionBillingDetails field={billingAddress} />
    </PageBodyScrollView>
  );
}
