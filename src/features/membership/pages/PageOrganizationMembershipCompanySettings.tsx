import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { usePlace } from '@/data/hooks/place';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { MembershipCompanyLadder } from '../frames/MembershipCompanyLadder';
import { isMembershipCompanySettingsPermission } from '../rules/permissions';
import { membershipTexts } from '../rules/texts';
import { CompanySettings } from '../sections/CompanySettings';

/** How a company is invoiced, as its managers want it. */
export default function PageOrganizationMembershipCompanySettings() {
  const intl = useIntl();
  useTrackAmplitudePageOpenEvent('Membership Company Settings Opened');

  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Settings' })} />
      <MembershipCompanyLadder
        hasAccess={isMembershipCompanySettingsPermission(usePlace())}
        refusedText={intl.formatMessage(membershipTexts.managersOnly)}
      >
        {(company) => <CompanySettings company={company} />}
      </MembershipCompanyLadder>
    </>
  );
}
