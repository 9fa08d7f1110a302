import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { hasMembershipRoleMembershipAccess } from '@/data/helpers/access';
import { usePlace } from '@/data/hooks/place';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { MembershipLadder } from '../frames/MembershipLadder';
import { SectionCompany } from '../sections/SectionCompany';
import { SectionPersonal } from '../sections/SectionPersonal';

/** The way to all that members have, use and owe at a location; for others, to what they have paid there. */
export default function PageOrganizationMembershipMain() {
  const intl = useIntl();
  useTrackAmplitudePageOpenEvent('Membership Opened');
  const { organization, roleType, userRef } = usePlace();
  const hasAccess = hasMembershipRoleMembershipAccess(roleType, organization, userRef);

  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Membership' })} />
      <MembershipLadder isAboutOwnPayments>
        <PageBodyScrollView>
          <SectionPersonal hasAccess={hasAccess} />
          <SectionCompany hasAccess={hasAccess} />
        </PageBodyScrollView>
      </MembershipLadder>
    </>
  );
}
