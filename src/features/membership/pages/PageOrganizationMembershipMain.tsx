import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { MembershipLadder } from '../frames/MembershipLadder';
import { SectionCompany } from '../sections/SectionCompany';
import { SectionPersonal } from '../sections/SectionPersonal';

/** The way to all that members have, use and owe at a location. */
export default function PageOrganizationMembershipMain() {
  const intl = useIntl();
  useTrackAmplitudePageOpenEvent('Membership Opened');

  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Membership' })} />
      <MembershipLadder>
        <PageBodyScrollView>
          <SectionPersonal />
          <SectionCompany />
        </PageBodyScrollView>
      </MembershipLadder>
    </>
  );
}
