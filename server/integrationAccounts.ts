import { EXCEPTION_CHANGED_MEANWHILE } from '@/data/api/exceptions';
import {
  INTEGRATION_CONNECTION_STATUS_CONNECTED,
  INTEGRATION_CONNECTION_STATUS_NOT_CONNECTED,
  INTEGRATION_SYNC_STATUS_DISABLED,
} from '@/data/records/integration';
import { type IntegrationAccount, type PaymentSwitches, paymentSwitches } from '@/data/records/integrationAccount';
import {
  getAccountField,
  getConnectedFields,
  getDisconnectedFields,
  getService,
  type IntegrationService,
} from '@/data/records/integrationServices';
import type { Organization } from '@/data/records/organization';
import type { Subscription } from '@/data/records/subscription';
import { VISIBILITY_TYPE_MEMBERS } from '@/data/records/visibility';
import type { StoredAccount } from './areas/integrations/data';
import type { Data } from './data/data';
import { removeWhere } from './records';
import { Refusal } from './refusal';

const everythingPaid: PaymentSwitches = Object.fromEntries(Object.values(paymentSwitches).map((name) => [name, true]));

/** What the app shows in the place of a key: not even how long it is leaves the server. */
const secretKey = '••••••••';
const person = { name: 'Anna Lindqvist', email: 'anna@example.com' };

/** With what an account begins, and who it is where the credentials don't tell. */
const newAccounts: Record<IntegrationService, StoredAccount> = {
  FONDY: { ...everythingPaid, merchantId: '1396424' },
  FREEDOMPAY: { ...everythingPaid, merchantId: '551234' },
  KAKAOPAY: { ...everythingPaid, cid: 'TC0ONETIME', refundsEnabled: true },
  MERCADOPAGO: { ...everythingPaid, currencyCode: 'ARS' },
  PAYPAL: { ...everythingPaid, clientId: 'AeA1QIZXiflr1' },
  PAYSTACK: { ...everythingPaid, secretKey },
  STRIPE: {
    ...everythingPaid,
    accountName: 'Harbor Workspaces',
    accountEmail: person.email,
    refundsEnabled: true,
    sepaEnabled: true,
    capabilities: { sepaIsActive: true, bacsIsActive: true, idealIsActive: true },
  },
  TAP: { ...everythingPaid, secretKey },
  WAYFORPAY: { ...everythingPaid, merchantAccount: 'harbor_workspaces' },
  ARCHILOGIC: {},
  EZEEP: { username: person.email, organizationName: 'Harbor Workspaces', syncEnabled: false },
  GOOGLE: { ...person, titleSyncEnabled: true, userNameSyncEnabled: true },
  IRONWIFI: { username: person.email },
  KISI: {
    userName: person.name,
    userEmail: person.email,
    organizationName: 'Harbor Workspaces',
    domain: 'harbor',
    notifyEnabled: true,
  },
  MAILCHIMP: {
    accountName: 'Harbor Workspaces',
    loginName: 'harbor-anna',
    loginEmail: person.email,
    syncEnabled: false,
  },
  QUICKBOOKS_ONLINE: { ...person, companyName: 'Harbor Workspaces GmbH' },
  SALTOKS: { email: person.email, siteId: 'salto-site-1' },
  XERO: { ...person, tenantId: 'xero-tenant-1' },
};

/** What a location has at a service, as long as it is connected. */
export function findAccount(
  data: Data,
  organization: Organization,
  service: IntegrationService,
): StoredAccount | undefined {
  const status = getAccountField(organization, service, 'connectionStatus');
  if (!status || status === INTEGRATION_CONNECTION_STATUS_NOT_CONNECTED) return undefined;
  const found = data.integrationAccounts.find(
    (each) => each.organizationRef === organization.id && each.service === service,
  );
  return found?.account ?? storeAccount(data, organization, service, {});
}

function storeAccount(data: Data, organization: Organization, service: IntegrationService, known: StoredAccount) {
  const account = { ...newAccounts[service], ...known };
  data.integrationAccounts.push({ organizationRef: organization.id, service, account });
  return account;
}

/** The account as the app sees it; what the location's fields tell is nowhere else. */
export function presentAccount(
  data: Data,
  organization: Organization,
  service: IntegrationService,
): { account: IntegrationAccount } {
  const { syncEndDate, ...account } = findAccount(data, organization, service) ?? {};
  const following = Object.entries(getService(service).follows).map(([field, source]) => [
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
 * Connects a service that isn't yet: two administrators may be at it, and the second would undo what the first has set
 * up. Whoever gives Google more rights keeps what was chosen there.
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
    getAccountField(organization, service, 'connectionStatus') === INTEGRATION_CONNECTION_STATUS_CONNECTED;
  if (isConnected && service !== 'GOOGLE')
    throw new Refusal(EXCEPTION_CHANGED_MEANWHILE, 'It was connected meanwhile.', 409);
  const options = isConnected ? findAccount(data, organization, service) : undefined;
  disconnect(data, organization, service);
  storeAccount(data, organization, service, { ...options, ...known });
  Object.assign(
    organization,
    getConnectedFields(service, {
      connectionStatus,
      publishableAccessToken,
      syncStatus: INTEGRATION_SYNC_STATUS_DISABLED,
      kisiAccessVisibilityType: VISIBILITY_TYPE_MEMBERS,
    }),
  );
}

export function disconnect(data: Data, organization: Organization, service: IntegrationService) {
  removeWhere(data.integrationAccounts, (each) => each.organizationRef === organization.id && each.service === service);
  Object.assign(organization, getDisconnectedFields(service));
  if (service === 'IRONWIFI')
    for (const portal of data.captivePortals)
      if (portal.organizationRef === organization.id) portal.organizationRef = undefined;
  for (const plan of [...data.plans, ...data.companies, ...data.memberships])
    if (plan.organizationRef === organization.id) Object.assign(plan, unlinked[service]);
}

/** What ends for plans, and for those who have one: what a service has said of them is nothing that another account says. */
const unlinked: { [Service in IntegrationService]?: Subscription } = {
  KISI: { kisiGroupRef: null, kisiGroupSyncStatus: undefined, kisiGroupSyncError: undefined },
  SALTOKS: { saltoksAccessGroupSyncStatus: undefined, saltoksAccessGroupSyncError: undefined },
};
