import { CatalogHistoryPage } from '@/features/catalogs/frames/CatalogHistoryPage';
import { benefitCatalog } from '../benefitCatalog';
import { benefitApplicationHistory } from '../sections/benefitApplicationHistory';
import { ListButtonBenefitApplication } from '../sections/ListButtonBenefitApplication';

const applicationHistoryWithApplicants: typeof benefitApplicationHistory = {
  ...benefitApplicationHistory,
  renderRow: (application) => <ListButtonBenefitApplication benefitApplication={application} showApplicantName />,
};

export default function PageOrganizationBenefitApplications() {
  return (
    <CatalogHistoryPage
      catalog={benefitCatalog}
      eventName="Benefit Applications Opened"
      history={applicationHistoryWithApplicants}
    />
  );
}
