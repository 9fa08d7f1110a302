import { query } from '@/data/api/path';
import { plainCallDone } from '@/data/api/plainCall';
import { del, patch, post, put } from '@/data/api/requests';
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

/** Sends all options of an account. */
export const fetchIntegrationsAccountUpdate = (service: IntegrationService) =>
  storeCall({
    request: (options: OfLocation & Record<string, unknown>) => put(getPath(service), options),
    success: integrationActions[service].accountUpdate,
    meta: getMeta,
  });

/** Sends one switch of an account. */
export const fetchIntegrationsAccountPatch =
  (service: IntegrationService) => (change: OfLocation & { account: Partial<IntegrationAccount> }) =>
    plainCallDone(patch(getPath(service), change));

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
