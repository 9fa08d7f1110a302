import { createApiThunk, createVoidApiThunk } from '@/data/api/createApiThunk';
import { createThunkWithConflictCheck, throwIfChanged } from '@/data/api/createThunkWithConflictCheck';
import { query } from '@/data/api/path';
import { del, post } from '@/data/api/requests';
import { fetchIntegrationsAccountGet } from '@/data/calls/fetchIntegrationsAccountGet';
import type { IntegrationAccount } from '@/data/records/integrationAccount';
import { getIntegrationService, type IntegrationService } from '@/data/records/integrationServices';
import { integrationActions } from '@/data/store/actions/integrations';

/** API calls that all services have in common. Each function creates the call for one service. */

interface OrganizationIdArgs {
  organizationId: string;
}

const getMeta = ({ organizationId }: OrganizationIdArgs) => ({ organizationId });

const getPath = (service: IntegrationService, resource: 'account' | 'login' = 'account') =>
  `/integrations/${getIntegrationService(service).apiName}/v1.0/${resource}`;

/** Connects a service with the credentials from its dialog, or from its OAuth page. */
export const fetchIntegrationsAccountConnect = (service: IntegrationService) =>
  createApiThunk({
    request: (credentials: OrganizationIdArgs & Record<string, unknown>) => {
      const isLogin = getIntegrationService(service).connectModal !== undefined || service === 'STRIPE';
      return post(getPath(service, isLogin ? 'login' : 'account'), credentials);
    },
    success: integrationActions[service].connect,
    meta: getMeta,
  });

interface DisconnectArgs extends OrganizationIdArgs {
  seen: Partial<IntegrationAccount>;
}

const createDisconnectThunk = (service: IntegrationService) =>
  createVoidApiThunk({
    request: ({ organizationId }: DisconnectArgs) =>
      del(`${getPath(service)}${query({ organizationRef: organizationId })}`),
    success: ({ organizationId }) => integrationActions[service].disconnect({ meta: { organizationId } }),
  });

/** Disconnects the account shown to the user. Fails if it was replaced by another account in the meantime. */
export const fetchIntegrationsAccountDisconnect = (service: IntegrationService) =>
  createThunkWithConflictCheck(
    fetchIntegrationsAccountGet(service),
    ({ seen }, { payload }) => throwIfChanged(seen, payload.account),
    createDisconnectThunk(service),
  );
