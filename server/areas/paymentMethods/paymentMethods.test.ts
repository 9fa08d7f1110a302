/** @jest-environment node */
import { DAY, HOUR } from '@/data/dates/durations';
import { connect, disconnectIntegration } from '../../integrationAccounts';
import { setPaymentStatus } from '../../money/gatewayPayments';
import { send, startTestServer, type TestClient } from '../../testClient';

let server: Awaited<ReturnType<typeof startTestServer>>;
let daniel: TestClient;
let jonas: TestClient;
beforeEach(async () => {
  server = await startTestServer();
  daniel = await server.signIn('daniel@example.com');
  jonas = await server.signIn('jonas@example.com');
});

const ofCompany = '/companies/v1.1/brightside/payment_methods';

test("lets managers decide which members can pay with the company's card, and for which purchases", async () => {
  const listCards = async (client: TestClient, path: string) =>
    (await client('GET', `${path}/payment_methods?companyRef=brightside`)).body.paymentMethods.flatMap(
      ({ id }: { id?: string }) => id ?? [],
    );
  const credits = '/credit_options/v1.0/credits-1';
  // Managers can't pay for purchases of their company with their own card.
  const [card] = server.data.paymentMethods.filter(({ id }) => id === 'card-2');
  server.data.paymentMethods.push({ ...card!, id: 'own', companyRef: undefined, userRef: 'user-daniel' });
  expect(await listCards(daniel, credits)).toEqual(['card-2']);
  expect(await listCards(jonas, credits)).toEqual([]);

  const change = (client: TestClient, permission: string) =>
    client('PUT', '/payment_methods/v1.0/card-2', {
      paymentMethod: { label: 'Mine', isDefault: false, permissions: { credits: permission } },
    });
  expect((await change(jonas, 'everyone')).status).toBe(403);
  expect((await change(daniel, 'nobody')).status).toBe(400);
  expect((await change(daniel, 'everyone')).body.paymentMethod).toMatchObject({
    label: 'Mastercard •••• 4444',
    isDefault: true,
    permissions: { credits: 'everyone', event: 'companyManagers' },
  });
  expect(await listCards(jonas, credits)).toEqual(['card-2']);
});

test("keeps a single default payment method, which can't be removed during a subscription", async () => {
  const [card] = server.data.paymentMethods.filter(({ id }) => id === 'card-2');
  if (card)
    server.data.paymentMethods.push(
      { ...card, id: 'second', mask: '•••• 1', isDefault: false },
      { ...card, id: 'own', companyRef: undefined, userRef: 'user-daniel', isDefault: false },
    );
  expect((await jonas('PUT', `${ofCompany}/second/default`)).status).toBe(403);
  // A manager's own card can't become the default of the company.
  expect((await daniel('PUT', `${ofCompany}/own/default`)).status).toBe(403);

  await daniel('PUT', `${ofCompany}/second/default`);
  const defaults = (await daniel('GET', ofCompany)).body.paymentMethods.filter(
    ({ isDefault }: { isDefault: boolean }) => isDefault,
  );
  expect(defaults).toMatchObject([{ id: 'second' }]);
  // Other members keep their default payment method.
  expect((await daniel('PUT', '/memberships/v1.3/5/payment_methods/own/default')).status).toBe(200);
  const ids = server.data.paymentMethods.flatMap(({ id, isDefault }) => (isDefault ? id : []));
  expect(ids).toEqual(['card-1', 'card-3', 'second', 'own']);
  expect((await daniel('GET', '/companies/v1.1/brightside')).body.company.paymentMethod.mask).toBe('•••• 1');

  expect((await daniel('DELETE', `${ofCompany}/second`)).body.type).toBe('EXCEPTION_PAYMENT_METHOD_IS_IN_USE');
  expect((await jonas('DELETE', `${ofCompany}/card-2`)).status).toBe(403);
  expect((await daniel('DELETE', `${ofCompany}/card-2`)).status).toBe(200);
  Object.assign(server.data.companies[0] ?? {}, { planPeriod: null });
  expect((await daniel('DELETE', `${ofCompany}/second`)).status).toBe(200);
});

test('keeps the new default card when the gateway of the former default is connected again', async () => {
  const [organization] = server.data.organizations;
  const [card] = server.data.paymentMethods.filter(({ id }) => id === 'card-2');
  server.data.paymentMethods.push({ ...card!, id: 'second', provider: 'fondy', isDefault: false });
  connect(server.data, organization!, 'FONDY', {});
  disconnectIntegration(server.data, organization!, 'STRIPE');
  expect((await daniel('PUT', `${ofCompany}/second/default`)).status).toBe(200);
  expect((await daniel('GET', ofCompany)).body.paymentMethods.map(({ id }: { id: string }) => id)).toEqual(['second']);
  connect(server.data, organization!, 'STRIPE', {});
  expect((await daniel('GET', ofCompany)).body.paymentMethods).toMatchObject([
    { id: 'second', isDefault: true },
    { id: 'card-2', isDefault: false },
  ]);
});

test('saves a new card for the company when its manager buys credits for it, and for the buyer when another member does', async () => {
  const ownerOfNewCard = async (client: TestClient, history: string) => {
    const { body } = await client('POST', '/credit_options/v1.0/credits-1/purchase', {
      transactionCredits: { companyRef: 'brightside' },
      paymentType: 'PAYMENT_TYPE_STRIPE',
    });
    setPaymentStatus(server.data, body.paymentRequest.id, 'APPROVED');
    const [payment] = (await client('GET', `/transactions/v1.2/money?${history}`)).body.transactionsMoney;
    expect(payment).toMatchObject({ type: 'TRANSACTION_MONEY_TYPE_CREDITS_PURCHASE_CARD', status: 'APPROVED' });
    expect((await client('GET', `/transactions/v1.2/money/${payment.id}/receipt`)).status).toBe(200);
    return server.data.paymentMethods.at(-1);
  };
  const kept = await ownerOfNewCard(jonas, 'organizationRef=harbor-pier');
  expect(kept).toMatchObject({ userRef: 'user-jonas' });
  const { paymentMethods } = (
    await jonas('GET', '/credit_options/v1.0/credits-1/payment_methods?companyRef=brightside')
  ).body;
  expect(paymentMethods[0].id).toBe(kept?.id);
  const [bought] = (await daniel('GET', '/transactions/v1.2/credits?companyRef=brightside')).body.transactionsCredits;
  expect(bought).toMatchObject({ userCreatedBy: { id: 'user-jonas' }, status: 'APPROVED' });
  expect(bought).not.toHaveProperty('transaction');
  expect(await ownerOfNewCard(daniel, 'companyRef=brightside')).toMatchObject({ companyRef: 'brightside' });
  // By default, only managers can use the new card.
  const cards = (await daniel('GET', '/companies/v1.1/brightside/payment_methods')).body.paymentMethods;
  const permissions = Object.fromEntries(
    ['room', 'desk', 'event', 'service', 'credits'].map((use) => [use, 'companyManagers']),
  );
  expect(cards.at(-1).permissions).toEqual(permissions);
});

test("saves a guest's card once, until the guest deletes it", async () => {
  const clara = await server.signIn('clara@example.com');
  const own = '/users/v1.1/user-clara/payment_methods?organizationRef=harbor-pier';
  const listOwn = async () => (await clara('GET', own)).body.paymentMethods;
  const pay = async (gateway: string, status: 'APPROVED' | 'PROCESSING', payer = clara) => {
    const noon = Math.ceil(Date.now() / DAY + 30) * DAY + 12 * HOUR;
    const times = { dateStart: noon, dateEnd: noon + HOUR };
    const paymentType = `PAYMENT_TYPE_${gateway}`;
    const roomBooking = { ...times, roomRef: 'room-2', userRefOwner: 'user-clara', paymentType };
    const { body } = await payer('POST', '/room_bookings/v1.0', { roomBooking });
    setPaymentStatus(server.data, body.paymentRequest.id, status);
    setPaymentStatus(server.data, body.paymentRequest.id, 'APPROVED');
    await clara('DELETE', `/room_bookings/v1.0/${body.roomBooking.id}`);
  };
  await pay('PAYPAL', 'APPROVED');
  await pay('STRIPE', 'PROCESSING');
  // If Anna pays for Clara, the card is saved for Anna.
  await pay('STRIPE', 'APPROVED', await server.signIn('anna@example.com'));
  expect(await listOwn()).toEqual([]);
  for (const _ of ['once', 'and again']) await pay('STRIPE', 'APPROVED');
  expect(await listOwn()).toMatchObject([{ type: 'card', isDefault: false }]);
  const [{ id }] = await listOwn();
  expect((await clara('DELETE', `/payment_methods/v1.0/${id}`)).status).toBe(200);
  expect(await listOwn()).toEqual([]);
});

test('accepts payments through a gateway only while it is connected and enabled for the item, and refunds none afterwards', async () => {
  const ben = await server.signIn('ben@example.com');
  const anna = await server.signIn('anna@example.com');
  const listIds = async (path: string) =>
    (await ben('GET', path)).body.paymentMethods.flatMap(({ id }: { id?: string }) => id ?? []);
  const listOffers = () =>
    Promise.all(
      ['/bills/v1.0/bill-1', '/credit_options/v1.0/credits-1'].map((path) => listIds(`${path}/payment_methods`)),
    );
  const kept = ['card-1', 'account-1'];
  const noon = Math.ceil(Date.now() / DAY + 30) * DAY + 12 * HOUR;
  const times = { dateStart: noon, dateEnd: noon + HOUR };
  const paid = { roomRef: 'room-2', paymentType: 'PAYMENT_TYPE_STRIPE_CARD', ...times };
  const { roomBooking } = (await ben('POST', '/room_bookings/v1.0', { paymentMethodId: 'card-1', roomBooking: paid }))
    .body;
  expect(await listOffers()).toEqual([kept, kept]);
  const { paymentRequest } = (await ben('POST', '/bills/v1.0/bill-1/pay', { paymentType: 'PAYMENT_TYPE_STRIPE' })).body;

  const organizationId = 'harbor-pier';
  await anna('PATCH', '/integrations/stripe/v1.0/account', { organizationId, account: { chargeCardEnabled: false } });
  expect(await listOffers()).toEqual([[], kept]);
  await anna('DELETE', `/integrations/stripe/v1.0/account?organizationRef=${organizationId}`);
  expect(await listOffers()).toEqual([[], []]);
  const query = new URLSearchParams({ paymentsRequestId: paymentRequest.id, redirectUrl: `${server.address}/` });
  const page = await send(`${server.address}/payments/stripe/success?${query.toString()}`, 'GET', {});
  expect(page.headers.location).toMatch('status=failure');
  expect((await ben('DELETE', `/room_bookings/v1.0/${roomBooking.id}`)).body.refund).toEqual({});
});
