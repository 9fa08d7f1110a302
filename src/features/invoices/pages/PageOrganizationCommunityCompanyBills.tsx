import { useIntl } from 'react-intl';
import { CompanyLadder } from '@/features/community/frames/CompanyLadder';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { PageBodyBills } from '../sections/PageBodyBills';

/** A company's invoices, for administrators. */
export default function PageOrganizationCommunityCompanyBills() {
  const intl = useIntl();
  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Invoices' })} />
      <CompanyLadder>
        {(company) => <PageBodyBills owner={{ companyId: company.id }} payer={company} isForAdministrators />}
      </CompanyLadder>
    </>
  );
}
