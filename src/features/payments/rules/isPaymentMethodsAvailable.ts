import { type Gateway, gateways, gatewaysThatKeep } from '@/data/records/gateways';
import { INTEGRATION_CONNECTION_STATUS_CONNECTED } from '@/data/records/integration';
import { getAccountField } from '@/data/records/integrationServices';
import type { Organization } from '@/data/records/organization';

const isConnectedTo =
  (organization: Organization) =>
  ({ service }: Gateway): boolean =>
    getAccountField(organization, service, 'connectionStatus') === INTEGRATION_CONNECTION_STATUS_CONNECTED;

export const getConnectedGateways = (organization: Organization) => gateways.filter(isConnectedTo(organization));

/** The gateways of a location at which people can save a payment method. */
export const getGatewaysThatKeep = (organization: Organization) => gatewaysThatKeep.filter(isConnectedTo(organization));

export const isPaymentMethodsAvailable = ({ organization }: { organization: Organization }) =>
  getGatewaysThatKeep(organization).length > 0;
