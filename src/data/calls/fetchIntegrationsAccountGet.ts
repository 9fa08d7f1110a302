import { createApiThunk } from '@/data/api/createApiThunk';
import { get } from '@/data/api/requests';
import { INTEGRATION_CONNECTION_STATUS_NOT_CONNECTED } from '@/data/records/integration';
import type { IntegrationAccount } from '@/data/records/integrationAccount';
import { getIntegrationService, type IntegrationService } from '@/data/records/integrationServices';
import { integrationActions } from '@/data/store/actions/integrations';

const notConnected: IntegrationAccount = { connectionStatus: INTEGRATION_CONNECTION_STATUS_NOT_CONNECTED };

/**
 * Creates the call that fetches a location's account at a third-party service. If the service was never connected,
 * servers may respond with an empty account, or with a 404.
 */
export const fetchIntegrationsAccountGet = (service: IntegrationService) =>
  createApiThunk({
    request: ({ organizationId }: { organizationId: string }) =>
      get(`/integrations/${getIntegrationService(service).apiName}/v1.0/account`, { organizationRef: organizationId }),
    success: integrationActions[service].accountGet,
    payload: ({ account }: { account?: IntegrationAccount }) => ({
      account: account?.connectionStatus ? account : { ...account, ...notConnected },
    }),
    meta: ({ organizationId }) => ({ organizationId }),
    onErrorResponse: {
      404: ({ organizationId }) =>
        integrationActions[service].accountGet({ meta: { organizationId }, payload: { account: notConnected } }),
    },
  });
