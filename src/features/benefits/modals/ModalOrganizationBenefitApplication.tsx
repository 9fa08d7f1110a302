import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import type { BenefitApplication } from '@/data/records/benefitApplication';
import { ApplicationOrOrderDetails } from '@/features/catalogs/sections/ApplicationOrOrderDetails';
import { ModalRecord } from '@/ui/modals/ModalRecord';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { fetchBenefitApplicationGet } from '../api/applications';
import { getBenefitApplicationTitle } from '../rules/labels';

interface BenefitApplicationParameters {
  benefitApplication?: BenefitApplication;
  applicationId?: string;
}

function ModalOrganizationBenefitApplication({ route }: ModalProps<BenefitApplicationParameters>) {
  useTrackAmplitudePageOpenEvent('Benefit Application Details Opened');
  const intl = useIntl();
  return (
    <ModalRecord
      title={intl.formatMessage({ defaultMessage: 'Benefit Application Details' })}
      recordId={route.params.applicationId}
      fetchRecord={(applicationId) => fetchBenefitApplicationGet({ applicationId })}
      stored={route.params.benefitApplication}
    >
      {(application) => (
        <ApplicationOrOrderDetails
          record={application}
          header={getBenefitApplicationTitle(application)}
          personHeader={intl.formatMessage({ defaultMessage: 'Applicant' })}
        />
      )}
    </ModalRecord>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationBenefitApplication);
