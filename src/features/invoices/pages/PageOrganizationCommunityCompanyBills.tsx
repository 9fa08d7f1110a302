import { useIntl } from 'react-intl';
import { CompanyLoadGate } from '@/features/community/frames/CompanyLoadGate';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { PageBodyBills } from '../sections/PageBodyBills';

export default function PageOrganizationCommunityCompanyBills() {
  const intl = useIntl();
  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Invoices' })} />
      <CompanyLoadGate>
        {(company) => <PageBodyBills owner={{ companyId: company.id }} payer={company} isForAdministrators />}
      </CompanyLoadGate>
    </>
  );
}
