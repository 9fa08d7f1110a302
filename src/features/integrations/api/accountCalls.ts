import { query } from '@/data/api/path';
import { del, post } from '@/data/api/requests';
import { storeCall, storeCallDone } from '@/data/api/storeCall';
import { checkSeen, storeDecision } from '@/data/api/storeDecision';
import { fetchIntegrationsAccountGet } from '@/data/calls/fetchIntegrationsAccountGet';
import type { IntegrationAccount } from '@/data/records/integrationAccount';
import { getService, type IntegrationService } from '@/data/records/integrationServices';
import { integrationActions } from '@/data/store/actions/integrations';

/** The calls that all services have in common: each is made for one of them. */

interface OfLocation {
  organizationId: string;
}

const getMeta = ({ organizationId }: OfLocation) => ({ organizationId });

const getPath = (service: IntegrationService, resource: 'account' | 'login' = 'account') =>
  `/integrations/${getService(service).stem}/v1.0/${resource}`;

/** Sends what was typed into the dialog of a service, or what its own page gave. */
export const fetchIntegrationsAccountConnect = (service: IntegrationService) =>
  storeCall({
    request: (credentials: OfLocation & Record<string, unknown>) => {
      const isLogin = getService(service).connectModal !== undefined || service === 'STRIPE';
      return post(getPath(service, isLogin ? 'login' : 'account'), credentials);
    },
    success: integrationActions[service].connect,
    meta: getMeta,
  });

interface Disconnection extends OfLocation {
  seen: Partial<IntegrationAccount>;
}

const fetchDisconnect = (service: IntegrationService) =>
  storeCallDone({
    request: ({ organizationId }: Disconnection) =>
      del(`${getPath(service)}${query({ organizationRef: organizationId })}`),
    success: ({ organizationId }) => integrationActions[service].disconnect({ meta: { organizationId } }),
  });

/** Ends the connection with the account that was seen, and with no other that has taken its place. */
export const fetchIntegrationsAccountDisconnect = (service: IntegrationService) =>
  storeDecision(
    fetchIntegrationsAccountGet(service),
    ({ seen }, { payload }) => checkSeen(seen, payload.account),
    fetchDisconnect(service),
  );
