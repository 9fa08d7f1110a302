import { useRoute } from '@react-navigation/native';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { fetchOrganizationGet } from '@/data/calls/fetchOrganizationGet';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useLoad } from '@/data/hooks/useLoad';
import {
  getIntegrationService,
  INTEGRATION_SERVICES,
  type IntegrationService,
} from '@/data/records/integrationServices';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { getIntegrationPage } from '@/ui/navigation/pages';
import { PageBodyNoAccess } from '@/ui/pages/PageBodyNoAccess';
import { PageBodyService } from '../accounts/PageBodyService';
import { getServicePage } from '../servicePages';

/** The settings of a third-party service. The route determines the service. */
export default function PageOrganizationSettingsIntegrations() {
  const { name: pattern } = useRoute();
  const service = INTEGRATION_SERVICES.find((each) => getIntegrationPage(each) === pattern) as IntegrationService;
  useTrackAmplitudePageOpenEvent(`Settings ${getServicePage(service).eventName} Opened`);
  const { organization, isAdmin, userRef } = useOrganizationContext();
  // The stored location may have an outdated connection status.
  useLoad(fetchOrganizationGet, { organizationId: organization.id });

  return (
    <>
      <HeaderForPages titleText={getIntegrationService(service).label} />
      {isAdmin ? <PageBodyService key={userRef} service={service} /> : <PageBodyNoAccess />}
    </>
  );
}
