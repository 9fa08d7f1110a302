import { useIntl } from 'react-intl';
import {
  type BenefitApplicationFilters,
  fetchBenefitApplicationsGet,
} from '@/features/benefits/api/fetchBenefitApplicationsGet';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { PageBodyError } from '@/ui/pages/PageBodyError';
import { PageBodyPagedList } from '@/ui/pages/PageBodyPagedList';
import { ListButtonBenefitApplication } from './ListButtonBenefitApplication';

interface PageBodyBenefitApplicationsProps {
  filters: BenefitApplicationFilters;
  /** For administrators. */
  showApplicantName?: boolean;
}

/** A list of benefit applications, each of which opens. */
export function PageBodyBenefitApplications({ filters, showApplicantName }: PageBodyBenefitApplicationsProps) {
  const intl = useIntl();
  const navigation = useNavigation();
  return (
    <PageBodyPagedList
      fetchPage={fetchBenefitApplicationsGet}
      filters={filters}
      renderRow={(benefitApplication) => (
        <ListButtonBenefitApplication
          benefitApplication={benefitApplication}
          showApplicantName={showApplicantName}
          onTap={(tapped) => navigation.navigate('ModalOrganizationBenefitApplication', tapped)}
        />
      )}
      emptyText={intl.formatMessage({ defaultMessage: 'No Benefit Applications' })}
      renderFailure={() => (
        <PageBodyError
          text={intl.formatMessage({
            defaultMessage: "Couldn't show benefit applications. Check the internet and try again.",
          })}
        />
      )}
    />
  );
}
