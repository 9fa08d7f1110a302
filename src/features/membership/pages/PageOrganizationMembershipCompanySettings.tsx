import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { OwnCompanyLoadGate } from '../frames/OwnCompanyLoadGate';
import { isMembershipCompanySettingsPermission } from '../rules/permissions';
import { membershipTexts } from '../rules/texts';
import { CompanySettings } from '../sections/CompanySettings';

/** Invoicing settings of a company, for its managers. */
export default function PageOrganizationMembershipCompanySettings() {
  const intl = useIntl();
  useTrackAmplitudePageOpenEvent('Membership Company Settings Opened');

  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Settings' })} />
      <OwnCompanyLoadGate
        hasAccess={isMembershipCompanySettingsPermission(useOrganizationContext())}
        noAccessText={intl.formatMessage(membershipTexts.managersOnly)}
      >
        {(company) => <CompanySettings company={company} />}
      </OwnCompanyLoadGate>
    </>
  );
}
