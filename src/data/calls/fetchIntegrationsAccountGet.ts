import { createApiThunk } from '@/data/api/createApiThunk';
import { get } from '@/data/api/requests';
import { getIntegrationService, type IntegrationService } from '@/data/records/integrationServices';
import { integrationActions } from '@/data/store/actions/integrations';

/** Creates the call that fetches a location's account at a third-party service. */
export const fetchIntegrationsAccountGet = (service: IntegrationService) =>
  createApiThunk({
    request: ({ organizationId }: { organizationId: string }) =>
      get(`/integrations/${getIntegrationService(service).apiName}/v1.0/account`, { organizationRef: organizationId }),
    success: integrationActions[service].accountGet,
    meta: ({ organizationId }) => ({ organizationId }),
  });
