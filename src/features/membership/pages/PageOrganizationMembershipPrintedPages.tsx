import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { usePlace } from '@/data/hooks/place';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { MembershipLadder } from '../frames/MembershipLadder';
import { isMembershipUserPrintedPagesPermission } from '../rules/permissions';
import { PageBodyPrintedPages } from '../sections/PageBodyPrintedPages';

/** What the viewer printed. */
export default function PageOrganizationMembershipPrintedPages() {
  const intl = useIntl();
  const { membership, organization } = usePlace();
  useTrackAmplitudePageOpenEvent('Membership Member Printing Opened');
  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Printing' })} />
      <MembershipLadder hasAccess={isMembershipUserPrintedPagesPermission({ membership, organization })}>
        {membership?.id && <PageBodyPrintedPages membershipId={membership.id} />}
      </MembershipLadder>
    </>
  );
}
