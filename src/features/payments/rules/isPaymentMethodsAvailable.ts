import { type Gateway, gateways, gatewaysWithSavedMethods } from '@/data/records/gateways';
import { INTEGRATION_CONNECTION_STATUS_CONNECTED } from '@/data/records/integration';
import { getAccountStatus } from '@/data/records/integrationServices';
import type { Organization } from '@/data/records/organization';

const createConnectedFilter =
  (organization: Organization) =>
  ({ service }: Gateway): boolean =>
    getAccountStatus(organization, service, 'connectionStatus') === INTEGRATION_CONNECTION_STATUS_CONNECTED;

export const getConnectedGateways = (organization: Organization) =>
  gateways.filter(createConnectedFilter(organization));

/** Returns the location's gateways at which users can save a payment method. */
export const getGatewaysWithSavedMethods = (organization: Organization) =>
  gatewaysWithSavedMethods.filter(createConnectedFilter(organization));

export const isPaymentMethodsAvailable = ({ organization }: { organization: Organization }) =>
  getGatewaysWithSavedMethods(organization).length > 0;
