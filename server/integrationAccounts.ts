import { EXCEPTION_CHANGED_MEANWHILE } from '@/data/api/exceptions';
import {
  INTEGRATION_CONNECTION_STATUS_CONNECTED,
  INTEGRATION_CONNECTION_STATUS_NOT_CONNECTED,
  INTEGRATION_SYNC_STATUS_DISABLED,
} from '@/data/records/integration';
import {
  type IntegrationAccount,
  type PaymentSwitches,
  paymentSwitchFieldsByGoods,
} from '@/data/records/integrationAccount';
import {
  getAccountStatus,
  getFieldsAfterConnecting,
  getFieldsAfterDisconnecting,
  getIntegrationService,
  type IntegrationService,
} from '@/data/records/integrationServices';
import type { Organization } from '@/data/records/organization';
import type { Subscription } from '@/data/records/subscription';
import { VISIBILITY_TYPE_MEMBERS } from '@/data/records/visibility';
import type { StoredIntegrationAccount } from './areas/integrations/data';
import type { Data } from './data/data';
import { removeWhere } from './records';
import { RequestError } from './requestError';

const allPaymentSwitchesOn: PaymentSwitches = Object.fromEntries(
  Object.values(paymentSwitchFieldsByGoods).map((name) => [name, true]),
);

/** Replaces secret keys in responses, without revealing their length. */
const MASKED_KEY = '••••••••';
const sampleAccountOwner = { name: 'Anna Keller', email: 'anna@example.com' };

/** Settings of newly connected accounts, with sample names where the credentials contain none. */
const initialAccounts: Record<IntegrationService, StoredIntegrationAccount> = {
  FONDY: { ...allPaymentSwitchesOn, merchantId: '1396424' },
  FREEDOMPAY: { ...allPaymentSwitchesOn, merchantId: '551234' },
  KAKAOPAY: { ...allPaymentSwitchesOn, cid: 'TC0ONETIME', refundsEnabled: true },
  MERCADOPAGO: { ...allPaymentSwitchesOn, currencyCode: 'ARS' },
  PAYPAL: { ...allPaymentSwitchesOn, clientId: 'AeA1QIZXiflr1' },
  PAYSTACK: { ...allPaymentSwitchesOn, secretKey: MASKED_KEY },
  STRIPE: {
    ...allPaymentSwitchesOn,
    accountName: 'Harbor Workspaces',
    accountEmail: sampleAccountOwner.email,
    refundsEnabled: true,
    sepaEnabled: true,
    capabilities: { sepaIsActive: true, bacsIsActive: true, idealIsActive: true },
  },
  TAP: { ...allPaymentSwitchesOn, secretKey: MASKED_KEY },
  WAYFORPAY: { ...allPaymentSwitchesOn, merchantAccount: 'harbor_workspaces' },
  ARCHILOGIC: {},
  EZEEP: { username: sampleAccountOwner.email, organizationName: 'Harbor Workspaces', syncEnabled: false },
  GOOGLE: { ...sampleAccountOwner, titleSyncEnabled: true, userNameSyncEnabled: true },
  IRONWIFI: { username: sampleAccountOwner.email },
  KISI: {
    userName: sampleAccountOwner.name,
    userEmail: sampleAccountOwner.email,
    organizationName: 'Harbor Workspaces',
    domain: 'harbor',
    notifyEnabled: true,
  },
  MAILCHIMP: {
    accountName: 'Harbor Workspaces',
    loginName: 'harbor-anna',
    loginEmail: sampleAccountOwner.email,
    syncEnabled: false,
  },
  QUICKBOOKS_ONLINE: { ...sampleAccountOwner, companyName: 'Harbor Workspaces GmbH' },
  SALTOKS: { email: sampleAccountOwner.email, siteId: 'salto-site-1' },
  XERO: { ...sampleAccountOwner, tenantId: 'xero-tenant-1' },
};

/** Returns the location's account at a service, or undefined if the service isn't connected. */
export function findIntegrationAccount(
  data: Data,
  organization: Organization,
  service: IntegrationService,
): StoredIntegrationAccount | undefined {
  const status = getAccountStatus(organization, service, 'connectionStatus');
  if (!status || status === INTEGRATION_CONNECTION_STATUS_NOT_CONNECTED) return undefined;
  const found = data.integrationAccounts.find(
    (each) => each.organizationRef === organization.id && each.service === service,
  );
  return found?.account ?? saveIntegrationAccount(data, organization, service, {});
}

function saveIntegrationAccount(
  data: Data,
  organization: Organization,
  service: IntegrationService,
  known: StoredIntegrationAccount,
) {
  const account = { ...initialAccounts[service], ...known };
  data.integrationAccounts.push({ organizationRef: organization.id, service, account });
  return account;
}

/** Returns the account for the app. Some of its fields, such as the connection status, are stored on the location. */
export function serializeIntegrationAccount(
  data: Data,
  organization: Organization,
  service: IntegrationService,
): { account: IntegrationAccount } {
  const { syncEndDate, ...account } = findIntegrationAccount(data, organization, service) ?? {};
  const following = Object.entries(getIntegrationService(service).copiedFields).map(([field, source]) => [
    source,
    organization[field as keyof Organization],
  ]);
  const iwCaptivePortals = data.captivePortals
    .filter(({ organizationRef }) => organizationRef === organization.id)
    .map(({ iwNetworkId, organizationRef, ...portal }) => portal);
  return {
    account: { ...account, ...(service === 'IRONWIFI' && { iwCaptivePortals }), ...Object.fromEntries(following) },
  };
}

/**
 * Connects a service. Rejects if another administrator has connected it in the meantime, because that would reset their
 * settings. Google can be connected again to grant more permissions, and keeps its settings.
 */
export function connect(
  data: Data,
  organization: Organization,
  service: IntegrationService,
  {
    connectionStatus = INTEGRATION_CONNECTION_STATUS_CONNECTED,
    publishableAccessToken,
    ...known
  }: Partial<IntegrationAccount>,
) {
  const isConnected =
    getAccountStatus(organization, service, 'connectionStatus') === INTEGRATION_CONNECTION_STATUS_CONNECTED;
  if (isConnected && service !== 'GOOGLE')
    throw new RequestError(EXCEPTION_CHANGED_MEANWHILE, 'It was connected meanwhile.', 409);
  const options = isConnected ? findIntegrationAccount(data, organization, service) : undefined;
  disconnectIntegration(data, organization, service);
  saveIntegrationAccount(data, organization, service, { ...options, ...known });
  Object.assign(
    organization,
    getFieldsAfterConnecting(service, {
      connectionStatus,
      publishableAccessToken,
      syncStatus: INTEGRATION_SYNC_STATUS_DISABLED,
      kisiAccessVisibilityType: VISIBILITY_TYPE_MEMBERS,
    }),
  );
}

export function disconnectIntegration(data: Data, organization: Organization, service: IntegrationService) {
  removeWhere(data.integrationAccounts, (each) => each.organizationRef === organization.id && each.service === service);
  Object.assign(organization, getFieldsAfterDisconnecting(service));
  if (service === 'IRONWIFI')
    for (const portal of data.captivePortals)
      if (portal.organizationRef === organization.id) portal.organizationRef = undefined;
  for (const plan of [...data.plans, ...data.companies, ...data.memberships])
    if (plan.organizationRef === organization.id) Object.assign(plan, fieldsResetOnDisconnect[service]);
}

/** Fields of plans, companies and members that are reset because they refer to the disconnected account. */
const fieldsResetOnDisconnect: { [Service in IntegrationService]?: Subscription } = {
  KISI: { kisiGroupRef: null, kisiGroupSyncStatus: undefined, kisiGroupSyncError: undefined },
  SALTOKS: { saltoksAccessGroupSyncStatus: undefined, saltoksAccessGroupSyncError: undefined },
};
