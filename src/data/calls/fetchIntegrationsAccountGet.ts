import { get } from '@/data/api/requests';
import { storeCall } from '@/data/api/storeCall';
import { getService, type IntegrationService } from '@/data/records/integrationServices';
import { integrationActions } from '@/data/store/actions/integrations';

/** What a location has at an outside service. */
export const fetchIntegrationsAccountGet = (service: IntegrationService) =>
  storeCall({
    request: ({ organizationId }: { organizationId: string }) =>
      get(`/integrations/${getService(service).stem}/v1.0/account`, { organizationRef: organizationId }),
    success: integrationActions[service].accountGet,
    meta: ({ organizationId }) => ({ organizationId }),
  });
