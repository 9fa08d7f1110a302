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

/** The settings of an outside service: which one, the address tells. */
export default function PageOrganizationSettingsIntegrations() {
  const { name: pattern } = useRoute();
  const service = INTEGRATION_SERVICES.find((each) => getIntegrationPage(each) === pattern) as IntegrationService;
  useTrackAmplitudePageOpenEvent(`Settings ${getServicePage(service).eventName} Opened`);
  const { organization, isAdmin, userRef } = useOrganizationContext();
  // What is stored of the location may be older than the connection.
  useLoad(fetchOrganizationGet, { organizationId: organization.id });

  return (
    <>
      <HeaderForPages titleText={getIntegrationService(service).label} />
      {isAdmin ? <PageBodyService key={userRef} service={service} /> : <PageBodyNoAccess />}
    </>
  );
}
