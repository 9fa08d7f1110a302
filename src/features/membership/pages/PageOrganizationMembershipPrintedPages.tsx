import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { MembershipLoadGate } from '../frames/MembershipLoadGate';
import { isMembershipUserPrintedPagesPermission } from '../rules/permissions';
import { PageBodyPrintedPages } from '../sections/PageBodyPrintedPages';

export default function PageOrganizationMembershipPrintedPages() {
  const intl = useIntl();
  const { membership, organization } = useOrganizationContext();
  useTrackAmplitudePageOpenEvent('Membership Member Printing Opened');
  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Printing' })} />
      <MembershipLoadGate hasAccess={isMembershipUserPrintedPagesPermission({ membership, organization })}>
        {membership?.id && <PageBodyPrintedPages membershipId={membership.id} />}
      </MembershipLoadGate>
    </>
  );
}
