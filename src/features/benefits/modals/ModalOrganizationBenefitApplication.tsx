import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import type { BenefitApplication } from '@/data/records/benefitApplication';
import { ModalApplicationOrOrder } from '@/features/catalogs/frames/ModalApplicationOrOrder';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { fetchBenefitApplicationGet } from '../api/applications';
import { getBenefitApplicationTitle } from '../rules/labels';

interface ApplicationParameters {
  organizationId: string;
  benefitApplication?: BenefitApplication;
  applicationId?: string;
}

function ModalOrganizationBenefitApplication({ route }: ModalProps<ApplicationParameters>) {
  const { applicationId, benefitApplication } = route.params;
  useTrackAmplitudePageOpenEvent('Benefit Application Details Opened');
  const intl = useIntl();
  return (
    <ModalApplicationOrOrder
      title={intl.formatMessage({ defaultMessage: 'Benefit Application Details' })}
      record={benefitApplication}
      recordId={applicationId}
      fetchRecord={(id) => fetchBenefitApplicationGet({ applicationId: id })}
      getHeader={getBenefitApplicationTitle}
      personHeader={intl.formatMessage({ defaultMessage: 'Applicant' })}
    />
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationBenefitApplication);
