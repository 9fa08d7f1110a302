import { useIntl } from 'react-intl';
import { hasMembershipRoleMembershipAccess } from '@/data/access/access';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { MembershipLoadGate } from '../frames/MembershipLoadGate';
import { SectionCompany } from '../sections/SectionCompany';
import { SectionPersonal } from '../sections/SectionPersonal';

/**
 * Menu of the user's subscription, balances and invoices at a location. Users without access to this feature only see
 * links to their payments and remaining balances.
 */
export default function PageOrganizationMembershipMain() {
  const intl = useIntl();
  useTrackAmplitudePageOpenEvent('Membership Opened');
  const { organization, roleType, userRef } = useOrganizationContext();
  const hasAccess = hasMembershipRoleMembershipAccess(roleType, organization, userRef);

  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Membership' })} />
      <MembershipLoadGate isAboutOwnPayments>
        <PageBodyScrollView>
          <SectionPersonal hasAccess={hasAccess} />
          <SectionCompany hasAccess={hasAccess} />
        </PageBodyScrollView>
      </MembershipLoadGate>
    </>
  );
}
