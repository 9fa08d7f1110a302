/** @jest-environment node */
import { refundPurchase } from '../../money/refunds';
import { freezeDate, send, startTestServer, type TestClient } from '../../testClient';

let server: Awaited<ReturnType<typeof startTestServer>>;
let anna: TestClient;
beforeEach(async () => {
  server = await startTestServer();
  anna = await server.signIn('anna@example.com');
});
afterEach(() => jest.useRealTimers());

const organizationId = 'harbor-pier';
const getAccount = async (stem: string) =>
  (await anna('GET', `/integrations/${stem}/v1.0/account?organizationRef=${organizationId}`)).body.account;
const getOrganization = async () => (await anna('GET', `/organizations/v1.0/${organizationId}`)).body.organization;

const account = { merchantId: '17', secretKey: 'secret' };

test('allows only administrators of a location to use its integrations', async () => {
  const ben = await server.signIn('ben@example.com');
  const mei = await server.signIn('mei@example.com');
  for (const client of [ben, mei])
    for (const [method, path, body] of [
      ['GET', `/integrations/stripe/v1.0/account?organizationRef=${organizationId}`],
      ['DELETE', `/integrations/stripe/v1.0/account?organizationRef=${organizationId}`],
      ['PATCH', '/integrations/stripe/v1.0/account', { account: { eventEnabled: false }, organizationId }],
      ['PUT', '/integrations/kisi/v1.0/account', { notifyEnabled: false, organizationId }],
      ['POST', '/integrations/fondy/v1.0/login', { account, organizationId }],
      ['GET', `/integrations/kisi/v1.0/places?organizationRef=${organizationId}`],
      ['PUT', '/integrations/ironwifi/v1.0/captive_portals/iw-portal-1', { iwCaptivePortal: {}, organizationId }],
      ['DELETE', '/integrations/ironwifi/v1.0/captive_portals/iw-portal-1'],
    ] as const)
      expect(await client(method, path, body)).toMatchObject({ status: 403 });
});

test('never returns secret keys, and rejects invalid ones without signing the user out', async () => {
  const connect = (stem: string, body: object) => anna('POST', `/integrations/${stem}/v1.0/login`, body);
  const refused = await connect('fondy', { account: { ...account, secretKey: 'wrong' }, organizationId });
  expect(refused).toMatchObject({ status: 400, body: { type: 'EXCEPTION_INVALID_PAYMENT_KEY' } });
  expect((await getAccount('fondy')).connectionStatus).toBe('INTEGRATION_CONNECTION_STATUS_NOT_CONNECTED');

  expect((await connect('fondy', { account, organizationId })).body.account).toMatchObject({ merchantId: '17' });
  expect((await connect('paystack', { account, organizationId })).body.account.secretKey).toBe('••••••••');
  expect(await getOrganization()).toMatchObject({
    fondyConnectionStatus: 'INTEGRATION_CONNECTION_STATUS_CONNECTED',
    paystackConnectionStatus: 'INTEGRATION_CONNECTION_STATUS_CONNECTED',
  });
  expect(JSON.stringify(server.data.integrationAccounts)).not.toContain('"secret"');

  // Administrators can't overwrite a connection that another administrator has just set up.
  expect(
    (await connect('kisi', { domain: 'mine', email: 'a@example.com', password: 'x', organizationId })).status,
  ).toBe(409);
  await anna('DELETE', `/integrations/kisi/v1.0/account?organizationRef=${organizationId}`);
  const kisi = { domain: 'harbor', email: 'code@example.com', password: 'x', organizationId };
  expect((await connect('kisi', kisi)).body.type).toBe('EXCEPTION_KISI_LOGIN_2FA_REQUIRED');
  expect((await connect('kisi', { ...kisi, code: '1' })).status).toBe(200);
});

test('accepts only valid options of an account', async () => {
  const patch = (change: object) =>
    anna('PATCH', '/integrations/stripe/v1.0/account', { account: change, organizationId });
  for (const change of [
    { eventEnabled: 'no' },
    { accountName: 'Mine' },
    { achEnabled: true },
    { sepaIsActive: true },
    { toString: true },
  ])
    expect((await patch(change)).status).toBe(400);
  await patch({ sepaEnabled: false });
  expect(await getAccount('stripe')).toMatchObject({ sepaEnabled: false, accountName: 'Harbor Workspaces' });

  const put = (stem: string, options: object) =>
    anna('PUT', `/integrations/${stem}/v1.0/account`, { ...options, organizationId });
  expect((await put('kisi', { placeId: 99 })).status).toBe(400);
  await put('kisi', { placeId: 7, domain: 'mine', kisiAccessVisibilityType: 'admins' });
  expect(await getAccount('kisi')).toMatchObject({ placeId: 7, domain: 'harbor', kisiAccessVisibilityType: 'admins' });
  expect((await getOrganization()).kisiAccessVisibilityType).toBe('admins');
  const { locks } = (await anna('GET', `/integrations/kisi/v1.0/locks?organizationRef=${organizationId}`)).body;
  expect(locks).toMatchObject([{ name: 'Bicycle Cellar' }]);
});

test('syncs members to a service within seconds if the sync is enabled', async () => {
  const setSync = (syncEnabled: boolean) =>
    anna('PUT', '/integrations/mailchimp/v1.0/account', { syncEnabled, listId: null, organizationId });
  await setSync(false);
  expect(await getAccount('mailchimp')).toMatchObject({ syncStatus: 'INTEGRATION_SYNC_STATUS_DISABLED', listId: null });
  expect((await setSync(true)).body.account.syncStatus).toBe('INTEGRATION_SYNC_STATUS_PENDING');
  const account = server.data.integrationAccounts.find(({ service }) => service === 'MAILCHIMP')?.account;
  const endDate = account?.syncEndDate ?? 0;
  freezeDate(endDate + 1000);
  expect(await getAccount('mailchimp')).toMatchObject({
    syncStatus: 'INTEGRATION_SYNC_STATUS_SUCCESS',
    lastSyncDate: new Date(endDate).toISOString(),
  });
  expect((await getOrganization()).mailchimpSyncStatus).toBe('INTEGRATION_SYNC_STATUS_SUCCESS');
});

test('removes access groups and captive portals when their service is disconnected', async () => {
  const { captivePortals, plans } = server.data;
  const disconnect = (stem: string) =>
    anna('DELETE', `/integrations/${stem}/v1.0/account?organizationRef=${organizationId}`);
  const plan = plans.find(({ organizationRef }) => organizationRef === organizationId);
  Object.assign(plan ?? {}, { kisiGroupRef: 'group' });
  const company = server.data.companies.find(({ id }) => id === 'brightside');
  Object.assign(company ?? {}, { kisiGroupRef: 7 });
  await disconnect('kisi');
  expect([plan?.kisiGroupRef, company?.kisiGroupRef]).toEqual([null, null]);
  expect((await anna('GET', '/memberships/v1.3/3')).body.membership).not.toHaveProperty('kisiGroupSyncError');

  await anna('POST', '/integrations/ironwifi/v1.0/login', { account: { apiKey: 'key' }, organizationId });
  const link = () =>
    anna('POST', '/integrations/ironwifi/v1.0/captive_portals', {
      iwCaptivePortal: { id: 'iw-portal-2' },
      organizationId,
    });
  expect((await link()).status).toBe(200);
  expect((await link()).status).toBe(400);
  await disconnect('ironwifi');
  expect(captivePortals.filter(({ organizationRef }) => organizationRef === organizationId)).toEqual([]);
});

test('refunds payments through the gateway only if the location has enabled automatic refunds', async () => {
  const paid = {
    id: 'booking',
    goods: 'RoomBooking' as const,
    organizationRef: organizationId,
    userRef: 'user-ben',
    isTooLate: false,
    paymentType: 'PAYMENT_TYPE_STRIPE_CARD',
    transaction: { money: { id: 'paid', amount: 6, currencyCode: 'EUR', status: 'APPROVED' as const } },
  };
  expect(refundPurchase({ data: server.data }, paid)).toEqual({ money: 6 });
  const account = { refundsEnabled: false };
  await anna('PATCH', '/integrations/stripe/v1.0/account', { account, organizationId });
  expect(refundPurchase({ data: server.data }, paid)).toEqual({});
});

test('accepts the credentials from an OAuth page once, and only for their own service', async () => {
  const authorize = async (answer: string, address = 'workspace://?word') => {
    const query = new URLSearchParams({ redirect_url: address, answer }).toString();
    const path = `${server.address}/api/integrations/xero/v1.0/oauth2/callback?${query}`;
    return (await send(path, 'GET', {})).headers.location;
  };
  expect(await authorize('success', 'https://elsewhere.example/')).toBeUndefined();
  expect(await authorize('refuse')).toBe('workspace://?word?error=access_denied');
  const credentials = (await authorize('success'))?.split('credentials=')[1];
  expect(credentials).toMatch(/^[a-z\d]{20,}$/);

  const login = (stem: string) => anna('POST', `/integrations/${stem}/v1.0/account`, { credentials, organizationId });
  expect((await login('xero')).body.account.connectionStatus).toBe('INTEGRATION_CONNECTION_STATUS_CONNECTED');
  expect((await login('xero')).status).toBe(400);
  const other = (await authorize('success'))?.split('credentials=')[1];
  const wrongService = { credentials: other, organizationId };
  expect((await anna('POST', '/integrations/google/v1.0/account', wrongService)).status).toBe(400);
});
