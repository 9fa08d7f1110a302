import { CatalogHistory } from '@/features/catalogs/frames/CatalogHistory';
import { benefitCatalog } from '../benefitCatalog';
import { benefitApplicationHistory } from '../sections/benefitApplicationHistory';
import { ListButtonBenefitApplication } from '../sections/ListButtonBenefitApplication';

const applicationHistoryWithApplicants: typeof benefitApplicationHistory = {
  ...benefitApplicationHistory,
  renderRow: (application) => <ListButtonBenefitApplication benefitApplication={application} showApplicantName />,
};

export default function PageOrganizationBenefitApplications() {
  return (
    <CatalogHistory
      catalog={benefitCatalog}
      eventName="Benefit Applications Opened"
      history={applicationHistoryWithApplicants}
    />
  );
}
