/** @jest-environment node */
import { setPaymentStatus } from '../../money/gatewayPayments';
import { endSubscription } from '../../money/subscriptions';
import { startTestServer, type TestClient } from '../../testClient';
import { createReceiptPdfContent } from './receipt';

let server: Awaited<ReturnType<typeof startTestServer>>;
let anna: TestClient;
let ben: TestClient;
let daniel: TestClient;
beforeEach(async () => {
  server = await startTestServer();
  anna = await server.signIn('anna@example.com');
  ben = await server.signIn('ben@example.com');
  daniel = await server.signIn('daniel@example.com');
});

const credits = '/transactions/v1.2/credits';
const dayPasses = '/transactions/v1.0/day_passes';
const money = '/transactions/v1.2/money';
const ofBen = 'organizationRef=harbor-pier&userRef=user-ben';
const ofBrightside = 'companyRef=brightside';

const readLatest = async (path: string, query = ofBen, client = ben) => {
  const { body } = await client('GET', `${path}?${query}`);
  return (body.transactionsCredits ?? body.transactionsDayPasses ?? body.transactionsMoney)[0];
};
const getBen = () => server.data.memberships.find(({ id }) => id === 3);
const getBrightside = () => server.data.companies.find(({ id }) => id === 'brightside');

const buyCredits = (client: TestClient, buyer: object, payment: object) =>
  client('POST', '/credit_options/v1.0/credits-1/purchase', {
    transactionCredits: { ...buyer, organizationRef: 'harbor-pier', amount: 1000 },
    ...payment,
  });

test('lists credits in the history of their owner when they are bought, spent and refunded', async () => {
  const card = { paymentType: 'PAYMENT_TYPE_STRIPE_CARD', paymentMethodId: 'card-1' };
  // With the discount of his plan, Ben pays €36 instead of €45.
  Object.assign(getBen() ?? {}, { planIntervalTerms: { planDiscountCredits: 20 } });
  const { body } = await buyCredits(ben, { membershipRefOwner: 3 }, card);
  expect(body.credits).toMatchObject({ amount: 10, transaction: { money: { amount: 36, currencyCode: 'EUR' } } });
  expect(getBen()).toMatchObject({ creditsBalance: 34, creditsBalancePermanent: 24, creditsBalanceExpiring: 10 });
  expect(await readLatest(money)).toMatchObject({
    amount: 36,
    type: 'TRANSACTION_MONEY_TYPE_CREDITS_PURCHASE_CARD',
    paymentType: 'STRIPE_PAYMENT_TYPE',
    creditOption: { amount: 10 },
  });

  const parts = { creditsBalance: 34, creditsBalanceExpiring: 0.5, creditsBalancePermanent: 33.5 };
  Object.assign(getBen() ?? {}, parts);
  const dateStart = new Date(Date.now() + 12 * 86_400_000).setUTCHours(12, 0, 0, 0);
  const roomBooking = { roomRef: 'room-2', dateStart, dateEnd: dateStart + 3_600_000 };
  const booked = await ben('POST', '/room_bookings/v1.0', {
    roomBooking: { ...roomBooking, paymentType: 'PAYMENT_TYPE_CREDITS_PERSONAL' },
    membershipId: 3,
  });
  const { id } = booked.body.roomBooking;
  const spent = await readLatest(credits);
  expect(spent).toMatchObject({
    type: 'TRANSACTION_CREDITS_TYPE_BOOKING',
    membershipRefOwner: '3',
    roomBooking: { id, startDate: new Date(dateStart).toISOString() },
    userCreatedBy: { name: 'Ben' },
  });
  expect(getBen()).toMatchObject({ creditsBalance: 34 + spent.amount, creditsBalanceExpiring: 0 });
  await ben('DELETE', `/room_bookings/v1.0/${id}`);
  const returned = await readLatest(credits);
  expect(returned).toMatchObject({ type: 'TRANSACTION_CREDITS_TYPE_BOOKING_REFUND', amount: -spent.amount });
  expect(await readLatest(credits, 'organizationRef=old-town-studios&userRef=user-ben')).not.toEqual(returned);
  expect(getBen()).toMatchObject(parts);

  // Credits that are refunded after the plan has ended no longer expire.
  const late = await ben('POST', '/room_bookings/v1.0', {
    roomBooking: { ...roomBooking, paymentType: 'PAYMENT_TYPE_CREDITS_PERSONAL' },
    membershipId: 3,
  });
  endSubscription(server.data, getBen()!);
  await ben('DELETE', `/room_bookings/v1.0/${late.body.roomBooking.id}`);
  expect(getBen()).toMatchObject({ creditsBalance: 34, creditsBalanceExpiring: 0, creditsBalancePermanent: 34 });
});

test("lists payments and refunds of a company's card in the history of the company", async () => {
  const jonas = await server.signIn('jonas@example.com');
  const { memberships } = server.data;
  const here = memberships.find(({ userRef }) => userRef === 'user-jonas');
  memberships.push({ ...here!, id: 99, organizationRef: 'old-town-studios', companyRef: 'tidewater' });
  const dateStart = new Date(Date.now() + 12 * 86_400_000).setUTCHours(12, 0, 0, 0);
  const { body } = await jonas('POST', '/room_bookings/v1.0', {
    roomBooking: {
      roomRef: 'room-2',
      dateStart,
      dateEnd: dateStart + 3_600_000,
      paymentType: 'PAYMENT_TYPE_STRIPE_CARD',
    },
    paymentMethodId: 'card-2',
    // A membership in another company changes nothing.
    membershipId: 99,
  });
  expect(await readLatest(money, ofBrightside, daniel)).toMatchObject({ type: 'BOOKING_PAYMENT_CARD', amount: 18 });
  await jonas('DELETE', `/room_bookings/v1.0/${body.roomBooking.id}`);
  expect(await readLatest(money, ofBrightside, daniel)).toMatchObject({ amount: -18 });
  expect(await readLatest(money, 'organizationRef=harbor-pier', jonas)).toBeUndefined();
});

test("omits a user's personal payment from the company's history, even if the request names the company's card", async () => {
  const before = await readLatest(money, ofBrightside, daniel);
  await buyCredits(ben, {}, { paymentType: 'PAYMENT_TYPE_STRIPE', paymentMethodId: 'card-2' });
  expect(await readLatest(money, ofBrightside, daniel)).toEqual(before);
  expect(await readLatest(money)).toMatchObject({ status: 'PENDING', amount: 45 });
});

test('adds purchased credits to the balance only after the payment was approved', async () => {
  const buy = async () =>
    (await buyCredits(daniel, { companyRef: 'brightside' }, { paymentType: 'PAYMENT_TYPE_STRIPE' })).body;
  const failed = await buy();
  setPaymentStatus(server.data, failed.paymentRequest.id, 'FAILED');
  expect((await readLatest(credits, ofBrightside, daniel)).status).toBe('FAILED');
  expect(getBrightside()?.creditsBalance).toBe(60);

  const paid = await buy();
  expect(getBrightside()?.creditsBalance).toBe(60);
  setPaymentStatus(server.data, paid.paymentRequest.id, 'APPROVED');
  expect(getBrightside()).toMatchObject({ creditsBalance: 70, creditsBalancePermanent: 30 });
  expect(await readLatest(money, ofBrightside, daniel)).toMatchObject({ status: 'APPROVED', companyRef: 'brightside' });
});

test('adds no credits when the card is declined', async () => {
  const felix = await server.signIn('felix@example.com');
  const count = server.data.transactionsMoney.length;
  const card = { paymentType: 'PAYMENT_TYPE_STRIPE_CARD', paymentMethodId: 'card-3' };
  expect((await buyCredits(felix, {}, card)).body.type).toBe('EXCEPTION_PAYMENT_FAILED');
  expect(server.data.memberships.find(({ userRef }) => userRef === 'user-felix')?.creditsBalance).toBe(24);
  expect(server.data.transactionsMoney).toHaveLength(count);
});

test("charges the price of the credit package, and rejects purchases for another user's company", async () => {
  const card = { paymentType: 'PAYMENT_TYPE_STRIPE_CARD', paymentMethodId: 'card-4' };
  const { credits: bought } = (await buyCredits(anna, {}, card)).body;
  expect(bought.transaction.money.amount).toBe(45);
  const paymentType = 'PAYMENT_TYPE_STRIPE';
  expect((await buyCredits(ben, { companyRef: 'brightside' }, { paymentType })).status).toBe(403);
});

test('lets administrators add to a balance, and subtract no more than it contains', async () => {
  const give = (
    path: string,
    name: string,
    type: string,
    amount: unknown,
    owner: object = { membershipRefOwner: '3' },
  ) =>
    anna('POST', path, { [name]: { ...owner, type: `TRANSACTION_${type}`, amount, description: 'For the flowers' } });
  const permanent = 'CREDITS_TYPE_TRANSFER_ADMIN_PERMANENT';
  const charge = 'CREDITS_TYPE_CHARGE_ADMIN_EXPIRING';

  await give(credits, 'transactionCredits', permanent, 0.1);
  await give(credits, 'transactionCredits', permanent, 0.2);
  await give(credits, 'transactionCredits', charge, -10);
  expect(getBen()).toMatchObject({ creditsBalance: 14.3, creditsBalanceExpiring: 0, creditsBalancePermanent: 14.3 });
  expect((await give(credits, 'transactionCredits', charge, -0.1)).body.type).toBe(
    'EXCEPTION_CHARGE_TRANSACTION_USER_AMOUNT_IS_NOT_VALID',
  );
  expect((await give(credits, 'transactionCredits', charge, -41, { companyRef: 'brightside' })).body.type).toBe(
    'EXCEPTION_CHARGE_TRANSACTION_TEAM_AMOUNT_IS_NOT_VALID',
  );
  await give(dayPasses, 'transactionDayPasses', 'DAY_PASSES_TYPE_TRANSFER_ADMIN_EXPIRING', 1.5);
  expect(getBen()).toMatchObject({ dayPassesBalance: 4.5, dayPassesBalanceExpiring: 4.5 });
  expect(await readLatest(dayPasses)).toMatchObject({ amount: 1.5, description: 'For the flowers' });

  for (const [type, amount] of [
    [permanent, 0],
    [permanent, '5'],
    ['CREDITS_TYPE_PURCHASE_ALLOCATION', 5],
  ] as const)
    expect((await give(credits, 'transactionCredits', type, amount)).status).toBe(400);
  const transactionCredits = { membershipRefOwner: '3', type: `TRANSACTION_${permanent}`, amount: 100 };
  expect((await ben('POST', credits, { transactionCredits })).status).toBe(403);
});

test.each([
  ['the credit transactions of a member', `${credits}?${ofBen}`, { ben: 200, anna: 200, daniel: 403, jonas: 403 }],
  [
    "the next page of a member's credit transactions",
    `${credits}?${ofBen}&after=transaction-3`,
    { ben: 200, daniel: 403 },
  ],
  [
    "a member's credit transactions at another location",
    `${credits}?organizationRef=garden-house&userRef=user-ben`,
    { ben: 200, anna: 403 },
  ],
  ['a single credit transaction', `${credits}/transaction-1`, { ben: 200, anna: 200, daniel: 403 }],
  [
    'the credit transactions of a company',
    `${credits}?${ofBrightside}`,
    { ben: 403, anna: 200, daniel: 200, jonas: 200 },
  ],
  ['the payments of a company', `${money}?${ofBrightside}`, { ben: 403, anna: 200, daniel: 200, jonas: 403 }],
  [
    'the payment methods of a company',
    '/companies/v1.1/brightside/payment_methods',
    { ben: 403, anna: 200, daniel: 200, jonas: 403 },
  ],
  [
    'the payment methods of a user',
    '/users/v1.1/user-ben/payment_methods?organizationRef=harbor-pier',
    { ben: 200, anna: 403 },
  ],
  [
    'the payment methods of a member, requested by membership',
    '/memberships/v1.3/3/payment_methods',
    { ben: 403, anna: 200 },
  ],
  ['the printed pages of a member', '/memberships/v1.2/3/printers/pages', { ben: 200, anna: 200, daniel: 403 }],
])('returns %s only to users with access', async (_name, path, expected) => {
  const statuses: Record<string, number> = {};
  for (const person of Object.keys(expected))
    statuses[person] = (await (await server.signIn(`${person}@example.com`))('GET', path)).status;
  expect(statuses).toEqual(expected);
});

test("returns the viewer's own history if the request names no user", async () => {
  const { transactionsCredits } = (await anna('GET', `${credits}?organizationRef=harbor-pier`)).body;
  expect(transactionsCredits).toEqual([]);
});

test('creates receipts with seller, payer, item and taxes, and the date at the location', async () => {
  const payment = server.data.transactionsMoney.find(({ userRef }) => userRef === 'user-ben')!;
  payment.date = '2026-12-31T23:30:00Z';
  Object.assign(server.data.organizations[0] ?? {}, { billingAddress: 'Harbor Pier GmbH\nKai 1' });
  Object.assign(payment.money, { amount: 119, currencyCode: 'EUR', item: { amount: 100, taxRate: 19 } });
  Object.assign(payment, {
    goods: 'Service',
    itemRef: 'order-2',
    type: 'TRANSACTION_MONEY_TYPE_SERVICE_APPLICATION_CARD',
  });
  expect((await ben('GET', `${money}/${payment.id}/receipt?locale=en`)).body).toMatch(/^%PDF/);

  const read = async (each = payment) =>
    JSON.stringify(await createReceiptPdfContent(server, each, 'en')).replaceAll('\u00a0', ' ');
  const order = server.data.orders.find(({ id }) => id === 'order-2');
  for (const text of ['Ben Carter', 'Jan 1, 2027', 'Kai 1', order?.service?.title, '"19%","EUR 100.00","EUR 19.00"'])
    expect(await read()).toContain(text);
  const refund = { ...payment, money: { ...payment.money, amount: -119 } };
  expect(await read(refund)).toContain('"19%","-EUR 100.00","-EUR 19.00"');

  const card = { paymentMethodId: 'card-1', paymentType: 'PAYMENT_TYPE_STRIPE_CARD' };
  await ben('POST', '/bills/v1.0/bill-1/pay', card);
  const paid = server.data.transactionsMoney.at(-1);
  const receipt = await read(paid);
  expect(receipt).toContain('Invoice INV-0041');
  // The receipt stays the same after the location has moved and Ben's membership was deleted.
  Object.assign(server.data.organizations[0] ?? {}, { billingAddress: 'Kai 2', timezoneId: 'Pacific/Pago_Pago' });
  server.data.memberships = [];
  expect(await read(paid)).toBe(receipt);
});
