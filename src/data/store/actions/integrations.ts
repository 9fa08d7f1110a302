import type { IntegrationAccount } from '@/data/records/integrationAccount';
import {
  getIntegrationService,
  INTEGRATION_SERVICES,
  type IntegrationService,
} from '@/data/records/integrationServices';
import { defineAction, defineResponseAction, defineVoidAction } from '../defineAction';

/** `id` is the result of `getAccountId`. */
export const INTEGRATION_ACCOUNT_CHANGE = defineAction<{ id: string; changes: Partial<IntegrationAccount> }>(
  'INTEGRATION_ACCOUNT_CHANGE',
);
export const INTEGRATION_ACCOUNT_REMOVE = defineAction<{ id: string }>('INTEGRATION_ACCOUNT_REMOVE');

/** Actions for the accounts at each third-party service. */
export const integrationActions = Object.fromEntries(
  INTEGRATION_SERVICES.map((service) => [service, defineServiceActions(service)]),
) as Record<IntegrationService, ReturnType<typeof defineServiceActions>>;

function defineServiceActions(service: IntegrationService) {
  const { connectModal, hasLogin = !connectModal } = getIntegrationService(service);
  const getType = (operation: string) => `FETCH_INTEGRATIONS_${service}_${operation}_SUCCESS`;
  const response = (operation: string) =>
    defineResponseAction<{ account: IntegrationAccount }, { organizationId: string }>(getType(operation));
  return {
    accountGet: response('ACCOUNT_GET'),
    accountUpdate: response('ACCOUNT_UPDATE'),
    connect: response(hasLogin ? 'AUTH_LOGIN' : 'ACCOUNT_CONNECT'),
    disconnect: defineVoidAction<{ organizationId: string }>(getType(hasLogin ? 'AUTH_LOGOUT' : 'ACCOUNT_DELETE')),
  };
}
