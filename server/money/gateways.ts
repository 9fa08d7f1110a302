import { gateways } from '@/data/records/gateways';
import type { Goods } from '@/data/records/goods';
import { paymentSwitchFieldsByGoods } from '@/data/records/integrationAccount';
import type { Organization } from '@/data/records/organization';
import type { StoredIntegrationAccount } from '../areas/integrations/data';
import type { Data } from '../data/data';
import { findIntegrationAccount } from '../integrationAccounts';

/** The payment types of the gateways that a location accepts for these goods. */
export const getGateways = (data: Data, organization: Organization, goods: Goods): string[] =>
  gateways
    .filter(({ service }) => findIntegrationAccount(data, organization, service)?.[paymentSwitchFieldsByGoods[goods]])
    .map(({ paymentType }) => paymentType);

/** Returns the location's account at the gateway of a payment type, if it is connected. */
export function findGatewayAccount(
  data: Data,
  organizationRef: string,
  paymentType: string,
): StoredIntegrationAccount | undefined {
  const organization = data.organizations.find(({ id }) => id === organizationRef);
  const gateway = gateways.find((each) => paymentType.startsWith(each.paymentType));
  return organization && gateway && findIntegrationAccount(data, organization, gateway.service);
}

/** Whether a gateway refunds payments automatically. Most always do, but for some it is a setting of the location. */
export function hasAutomaticRefunds(
  data: Data,
  { organizationRef, paymentType = '' }: { organizationRef: string; paymentType?: string },
): boolean {
  const account = findGatewayAccount(data, organizationRef, paymentType);
  return Boolean(account && (account.refundsEnabled ?? true));
}
