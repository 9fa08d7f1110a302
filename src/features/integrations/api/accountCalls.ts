import { createApiThunk, createVoidApiThunk } from '@/data/api/createApiThunk';
import { createCheckedThunk, throwIfChanged } from '@/data/api/createCheckedThunk';
import { query } from '@/data/api/path';
import { del, post } from '@/data/api/requests';
import { fetchIntegrationsAccountGet } from '@/data/calls/fetchIntegrationsAccountGet';
import type { IntegrationAccount } from '@/data/records/integrationAccount';
import { getIntegrationService, type IntegrationService } from '@/data/records/integrationServices';
import { integrationActions } from '@/data/store/actions/integrations';

/** The calls that all services have in common: each is made for one of them. */

interface OrganizationIdArgs {
  organizationId: string;
}

const getMeta = ({ organizationId }: OrganizationIdArgs) => ({ organizationId });

const getPath = (service: IntegrationService, resource: 'account' | 'login' = 'account') =>
  `/integrations/${getIntegrationService(service).stem}/v1.0/${resource}`;

/** Sends what was typed into the dialog of a service, or what its own page gave. */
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

/** Ends the connection with the account that was seen, and with no other that has taken its place. */
export const fetchIntegrationsAccountDisconnect = (service: IntegrationService) =>
  createCheckedThunk(
    fetchIntegrationsAccountGet(service),
    ({ seen }, { payload }) => throwIfChanged(seen, payload.account),
    createDisconnectThunk(service),
  );
