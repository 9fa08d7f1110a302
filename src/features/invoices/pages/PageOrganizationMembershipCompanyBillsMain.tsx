import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { OwnCompanyLoadGate } from '@/features/membership/frames/OwnCompanyLoadGate';
import { areInvoicesShown } from '@/features/membership/rules/areInvoicesShown';
import { isCompanyManager } from '@/features/membership/rules/permissions';
import { membershipTexts } from '@/features/membership/rules/texts';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { PageBodyError } from '@/ui/pages/PageBodyError';
import { PageBodyBills } from '../sections/PageBodyBills';

export default function PageOrganizationMembershipCompanyBillsMain() {
  const intl = useIntl();
  const { membership, organization } = useOrganizationContext();
  useTrackAmplitudePageOpenEvent('Membership Company Invoices Opened');
  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Invoices' })} />
      <OwnCompanyLoadGate
        hasAccess={isCompanyManager({ membership })}
        noAccessText={intl.formatMessage(membershipTexts.managersOnly)}
      >
        {(company) =>
          areInvoicesShown(organization, company) ? (
            <PageBodyBills owner={{ companyId: company.id }} payer={company} />
          ) : (
            <PageBodyError
              text={intl.formatMessage({
                defaultMessage: "You can't access this page because invoicing is disabled is the location.",
              })}
            />
          )
        }
      </OwnCompanyLoadGate>
    </>
  );
}
