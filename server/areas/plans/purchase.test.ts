/** @jest-environment node */
import type { Bill } from '@/data/records/bill';
import { setPaymentStatus } from '../../money/gatewayPayments';
import { belongsToPayer } from '../../money/invoices';
import { startTestServer, type TestClient } from '../../testClient';

const now = jest.spyOn(Date, 'now');
beforeEach(() => now.mockReturnValue(Date.parse('2026-03-11T12:00:00Z')));
afterAll(() => now.mockRestore());

const startDate = '2026-03-11T12:00:00.000Z';
const stripe = { paymentType: 'PAYMENT_TYPE_STRIPE', startDate };
const card = { paymentType: 'PAYMENT_TYPE_STRIPE_CARD', paymentMethodId: 'card-1', startDate };

const buy = async (client: TestClient, plan: string, purchase: object) =>
  (await client('POST', `/plans/v1.0/${plan}/purchase`, purchase)).body;

test('quotes the price of a plan with the payment methods that the buyer can use', async () => {
  const server = await startTestServer();
  const harborPier = server.data.organizations.find(({ id }) => id === 'harbor-pier');
  const quote = async (client: TestClient, plan: string, isCompanyPurchase = false) =>
    (
      await client(
        'GET',
        `/plans/v1.0/${plan}/payment_methods?isCompanyPurchase=${isCompanyPurchase}&startDate=${startDate}`,
      )
    ).body;
  const [anna, daniel, felix, jonas] = (await Promise.all(
    ['anna@example.com', 'daniel@example.com', 'felix@example.com', 'jonas@example.com'].map(server.signIn),
  )) as [TestClient, TestClient, TestClient, TestClient];

  expect((await quote(felix, 'plan-friend')).paymentMethods).toEqual([{ type: 'PAYMENT_TYPE_FREE' }]);
  // Administrators pay like other users.
  expect((await quote(anna, 'plan-flex')).paymentMethods).toMatchObject([
    { type: 'PAYMENT_TYPE_STRIPE_CARD' },
    { type: 'PAYMENT_TYPE_STRIPE' },
    { type: 'PAYMENT_TYPE_PAYPAL' },
  ]);
  expect((await quote(jonas, 'plan-flex', true)).paymentMethods).toEqual([]);
  // The company's card can only pay for the company's plan.
  expect((await quote(daniel, 'plan-flex', true)).paymentMethods[0]).toMatchObject({ id: 'card-2' });
  expect((await quote(daniel, 'plan-flex')).paymentMethods[0]).toEqual({ type: 'PAYMENT_TYPE_STRIPE' });
  expect((await quote(felix, 'plan-flex')).proratedInterval).toBeUndefined();

  Object.assign(harborPier ?? {}, { billingCycleAnchor: 'day', taxEnabled: true, taxIsInclusive: false, taxRate: 10 });
  // Prorated for 21 of 31 days.
  expect(await quote(felix, 'plan-flex')).toMatchObject({
    price: { moneyAmount: 120, moneyGrossAmount: 132 },
    proratedInterval: { moneyGrossAmount: 89.42, credits: 6.774, dayPasses: 2 },
    nextInterval: { startDate: '2026-03-31T22:00:00.000Z' },
  });
  const { membership, subscription } = await buy(felix, 'plan-flex', { ...stripe, membership: {} });
  expect(subscription.transaction.money.amount).toBe(89.42);
  setPaymentStatus(server.data, subscription.transaction.money.id, 'APPROVED');
  expect(server.data.memberships.find(({ id }) => id === membership.id)).toMatchObject({
    creditsBalanceExpiring: 6.774,
  });

  // Plans can't be bought if the location has disabled invoices.
  Object.assign(harborPier ?? {}, { chargeCardEnabled: false });
  expect((await quote(anna, 'plan-flex')).paymentMethods).toEqual([]);
  expect((await buy(anna, 'plan-flex', { ...stripe, membership: {} })).type).toBe('EXCEPTION_PAYMENT_METHOD_NOT_VALID');
});

test('applies all discounts of a plan until the subscription ends', async () => {
  const { data, signIn } = await startTestServer();
  const [anna, felix] = [await signIn('anna@example.com'), await signIn('felix@example.com')];
  const plan = data.plans.find(({ id }) => id === 'plan-friend');
  const discounts = { RoomBooking: 10, DeskBooking: 20, Event: 30, Service: 40, Credits: 50 };
  const name = (field: string, values: object) =>
    Object.fromEntries(Object.entries(values).map(([goods, percent]) => [`${field}${goods}`, percent]));
  await anna('PUT', '/plans/v1.0/plan-friend', { plan: { ...plan, ...name('discount', discounts) } });

  const { membership } = await buy(felix, 'plan-friend', {
    paymentType: 'PAYMENT_TYPE_FREE',
    startDate,
    membership: {},
  });
  expect(membership).toMatchObject(name('planDiscount', discounts));
  // A free plan isn't invoiced.
  const isDraft = (bill: Bill) => !bill.finalizeDate && bill.membershipRef === String(membership.id);
  expect(data.bills.filter(isDraft)).toEqual([]);
  await anna('DELETE', `/memberships/v1.2/${membership.id}/plan?subscriptionRef=${membership.subscriptionRef}`);
  const none = { RoomBooking: 0, DeskBooking: 0, Event: 0, Service: 0, Credits: 0 };
  expect((await felix('GET', `/memberships/v1.3/${membership.id}`)).body.membership).toMatchObject(
    name('planDiscount', none),
  );
});

test('activates a new membership or company only after its plan was paid', async () => {
  const server = await startTestServer();
  const { data } = server;
  const newcomer = await server.signIn('newcomer@example.com');
  const membership = { billingAddress: 'Pier 1', roleType: 'ADMIN_ROLE_TYPE', creditsBalance: 99 };

  for (const refused of [
    { ...stripe, membership, startDate: '2026-03-10T22:59:00Z' },
    { ...card, membership },
    { paymentType: 'PAYMENT_TYPE_FREE', startDate, membership },
    { ...stripe, company: { title: ' ' } },
  ])
    expect(await buy(newcomer, 'plan-flex', refused)).toHaveProperty('type');
  expect(await buy(newcomer, 'plan-founders', { ...stripe, membership })).toHaveProperty('type');
  expect(data.memberships.some(({ billingAddress }) => billingAddress === 'Pier 1')).toBe(false);

  const company = { title: 'Newcomers', billingAddress: 'Pier 1', id: 'brightside' };
  const failed = await buy(newcomer, 'plan-flex', { ...stripe, company });
  expect(failed.membership).toMatchObject({ type: 'nonmember', creditsBalance: 0 });
  expect(failed.company).toMatchObject({ isSubscriptionPurchaseInProcess: true, deleteDate: expect.any(String) });
  const readCompany = () => newcomer('GET', `/companies/v1.1/${failed.company.id}`);
  expect((await readCompany()).body.company.isSubscriptionPurchaseInProcess).toBe(true);
  setPaymentStatus(data, failed.paymentRequest.id, 'FAILED');
  // Only the failed payment remains.
  expect(data.companies.some(({ id }) => id === failed.company.id)).toBe(false);
  const { transactionsMoney } = (await newcomer('GET', '/transactions/v1.2/money?organizationRef=harbor-pier')).body;
  expect(transactionsMoney).toMatchObject([{ plan: { title: 'Flex' }, status: 'FAILED' }]);
  const readMine = async () =>
    (await newcomer('GET', '/memberships/v1.3/my?organizationRef=harbor-pier')).body.memberships;
  expect(await readMine()).toMatchObject([{ companyRef: null, type: 'nonmember' }]);

  // Buying again cancels the previous pending payment, so that the user can't pay twice.
  const lost = await buy(newcomer, 'plan-flex', { ...stripe, company });
  const paid = await buy(newcomer, 'plan-flex', { ...stripe, company, planRepeat: false });
  setPaymentStatus(data, lost.paymentRequest.id, 'APPROVED');
  setPaymentStatus(data, paid.paymentRequest.id, 'PROCESSING');
  expect((await buy(newcomer, 'plan-flex', { ...stripe, company })).type).toBe(
    'EXCEPTION_ORGANIZATION_PLAN_ALREADY_PURCHASED',
  );
  // Meanwhile, another user can found a company of the same name.
  const other = await server.signIn('other@example.com');
  expect(await buy(other, 'plan-flex', { ...stripe, company })).not.toHaveProperty('type');
  setPaymentStatus(data, paid.paymentRequest.id, 'APPROVED');
  expect(await readMine()).toMatchObject([{ type: 'member', roleType: 'MEMBER_ROLE_TYPE' }]);
  const { companies } = (await newcomer('GET', '/companies/v1.0/my?organizationRef=harbor-pier')).body;
  expect(companies).toMatchObject([
    {
      title: 'Newcomers',
      isSubscriptionPurchaseInProcess: false,
      planTitle: 'Flex',
      planDateEnd: '2026-04-10T21:59:00.000Z',
      creditsBalance: 10,
    },
  ]);
  expect(companies[0].deleteDate).toBeUndefined();
  const payments = await newcomer('GET', `/transactions/v1.2/money?companyRef=${companies[0].id}`);
  expect(payments.body.transactionsMoney).toMatchObject([{ plan: { title: 'Flex' }, status: 'APPROVED' }]);
  // The first period was already paid, so it isn't invoiced.
  expect(data.bills.some(({ companyRef }) => companyRef === companies[0].id)).toBe(false);
  expect((await buy(newcomer, 'plan-flex', { ...stripe, company })).type).toBe(
    'EXCEPTION_ORGANIZATION_PLAN_ALREADY_PURCHASED',
  );
});

test.each(['APPROVED', 'FAILED'] as const)(
  'returns a founder who was moved to another company to their own one only if its payment is approved (%s)',
  async (status) => {
    const server = await startTestServer();
    const felix = await server.signIn('felix@example.com');
    const founded = await buy(felix, 'plan-flex', { ...stripe, company: { title: 'Braun' } });
    const anna = await server.signIn('anna@example.com');
    const memberships = `/companies/v1.1/tidewater/memberships/${founded.membership.id}`;
    expect((await anna('POST', memberships)).body.membership.companyRef).toBe('tidewater');
    setPaymentStatus(server.data, founded.paymentRequest.id, status);
    expect(server.data.paymentMethods.some(({ companyRef }) => companyRef === founded.company.id)).toBe(
      status === 'APPROVED',
    );
    const membership = server.data.memberships.find(({ id }) => id === founded.membership.id);
    // A paid company needs its founder as manager.
    expect(membership).toMatchObject(
      status === 'APPROVED'
        ? { companyRef: founded.company.id, companyPermission: 'USER_TEAM_ADMIN' }
        : { companyRef: 'tidewater', companyPermission: 'USER_TEAM_MEMBER' },
    );
  },
);

test.each([
  ['was chosen by the buyer', '2026-03-20'],
  ['was changed by an administrator', '2026-03-24'],
])('does not bill the first period of a prepaid plan again when its start date %s', async (_, day) => {
  const server = await startTestServer();
  const { data } = server;
  const felix = await server.signIn('felix@example.com');
  data.paymentMethods.push({ ...data.paymentMethods[0]!, userRef: 'user-felix' });
  const { membership } = await buy(felix, 'plan-flex', { ...card, membership: {}, startDate: '2026-03-19T23:00:00Z' });
  expect(membership).toMatchObject({ creditsBalanceExpiring: 0, planTitle: 'Flex' });
  expect(membership).not.toHaveProperty('planIntervalDateStart');

  const listBills = () => data.bills.filter(({ membershipRef }) => membershipRef === String(membership.id));
  expect(listBills().flatMap(({ upcomingItems }) => upcomingItems)).toEqual([]);
  const anna = await server.signIn('anna@example.com');
  const planDateStart = new Date(`${day}T00:00+01:00`).toISOString();
  const changed = { ...membership, planDateStart, planCredits: 0 };
  await anna('PUT', `/memberships/v1.4/${membership.id}/plan`, { membership: changed });

  const countPeriods = async (date: string) => {
    now.mockReturnValue(Date.parse(date));
    await felix('GET', '/settings/v1.0');
    const own = listBills();
    return data.billItems.filter(({ billRef, plan }) => plan && own.some(({ id }) => id === billRef)).length;
  };
  expect(await countPeriods(`${day}T12:00:00Z`)).toBe(0);
  expect(data.memberships.find(({ id }) => id === membership.id)?.creditsBalanceExpiring).toBe(10);
  expect(await countPeriods(`${day.replace('-03-', '-04-')}T12:00:00Z`)).toBe(1);
});

test('keeps the credits and day passes that the buyer already had', async () => {
  const server = await startTestServer();
  const grace = await server.signIn('grace@example.com');
  const { membership } = await buy(grace, 'plan-friend', {
    ...stripe,
    paymentType: 'PAYMENT_TYPE_FREE',
    membership: {},
  });
  expect(membership).toMatchObject({ planTitle: 'Friend of the House', creditsBalance: 24, dayPassesBalance: 3 });
  // Following periods are invoiced automatically.
  expect(membership.billAutoFinalize).toBe(true);
});

const own = { membership: {} };
const founded = { company: { title: 'Braun' } };
test.each([
  ['with a new card', { ...stripe, ...own }, 'Visa •••• 1111'],
  ['with a saved card', { ...card, ...own }, 'Visa •••• 4242'],
  ['with a new card for a new company', { ...stripe, ...founded }, 'Visa •••• 1111'],
  ['with a saved card of the founder for a new company', { ...card, ...founded }, 'Visa •••• 4242'],
])('automatically charges a subscription each month if it was bought %s', async (_, purchase, paymentMethodLabel) => {
  const { data, signIn } = await startTestServer();
  const grace = await signIn('grace@example.com');
  data.memberships = data.memberships.filter(({ userRef }) => userRef !== 'user-grace');
  const [kept] = data.paymentMethods;
  const former = { id: 'former', mask: '•••• 0002', isDeclined: true };
  data.paymentMethods.push({ ...kept!, ...former, userRef: 'user-grace' });
  data.paymentMethods.push({ ...kept!, userRef: 'user-grace', isDefault: false });
  const { company, membership, paymentRequest } = await buy(grace, 'plan-flex', purchase);
  if (paymentRequest) setPaymentStatus(data, paymentRequest.id, 'APPROVED');

  const payer = company ? { companyRef: company.id } : { membershipRef: String(membership.id) };
  const paid = { amount: 120, transaction: { money: { status: 'APPROVED', paymentMethodLabel } } };
  const expected: object[] = [];
  for (const month of ['04', '05', '06']) {
    now.mockReturnValue(Date.parse(`2026-${month}-11T12:00:00Z`));
    await grace('GET', '/settings/v1.0');
    expected.push(paid);
    const issued = data.bills.filter(({ finalizeDate }) => finalizeDate && finalizeDate > startDate);
    expect(issued.filter((bill) => belongsToPayer(bill, payer))).toMatchObject(expected);
  }
});

test('lets managers buy a plan for their company, but no other members', async () => {
  const server = await startTestServer();
  const elif = await server.signIn('elif@example.com');
  const company = { title: 'Mine', billingAddress: 'Pier 2' };
  const sent = { ...stripe, company };
  const jonas = await server.signIn('jonas@example.com');
  expect((await buy(jonas, 'plan-flex', sent)).type).toBe('EXCEPTION_USER_HAS_NO_PERMISSION');

  const { paymentRequest } = await buy(elif, 'plan-friend', { paymentType: 'PAYMENT_TYPE_FREE', startDate, company });
  expect(paymentRequest).toBeUndefined();
  expect(server.data.companies.find(({ id }) => id === 'tidewater')).toMatchObject({
    title: 'Tidewater Architects',
    billingAddress: 'Pier 2',
    planTitle: 'Friend of the House',
  });
});

test("activates a plan as it was bought, even if the plan or the buyer's membership has changed before the payment", async () => {
  const server = await startTestServer();
  const { data } = server;
  const anna = await server.signIn('anna@example.com');
  const newcomer = await server.signIn('newcomer@example.com');
  const { membership, paymentRequest } = await buy(newcomer, 'plan-flex', { ...stripe, membership: {} });
  await anna('PUT', '/plans/v1.0/plan-flex', {
    plan: { ...data.plans.find(({ id }) => id === 'plan-flex'), price: 999 },
  });
  Object.assign(data.organizations[0] ?? {}, { billingCycleAnchor: 'day' });
  expect((await anna('DELETE', `/memberships/v1.3/nonmembers/${membership.id}`)).status).toBe(200);
  // Ids of deleted memberships aren't reused, because invoices refer to them.
  const { membership: other } = await buy(await server.signIn('other@example.com'), 'plan-flex', {
    ...stripe,
    membership: {},
  });
  expect(other.id).not.toBe(membership.id);

  setPaymentStatus(data, paymentRequest.id, 'APPROVED');
  const { memberships } = (await newcomer('GET', '/memberships/v1.3/my?organizationRef=harbor-pier')).body;
  expect(memberships).toMatchObject([
    { type: 'member', planTitle: 'Flex', planPrice: 120, planIntervalDateEnd: '2026-04-10T21:59:00.000Z' },
  ]);
});

const nextWeek = '2026-03-19T23:00:00Z';
test.each<[string, string, string, object | undefined, number[]]>([
  ['postponed', nextWeek, 'PUT', { planDateStart: '2026-03-24T23:00:00Z' }, [120]],
  ['cancelled before it starts', nextWeek, 'DELETE', undefined, [120, -120]],
  ['cancelled after it has started', startDate, 'DELETE', undefined, [120]],
])('refunds a paid plan only if it never starts: %s', async (...row) => {
  const [, start, method, changes, payments] = row;
  const { data, signIn } = await startTestServer();
  const [anna, felix] = [await signIn('anna@example.com'), await signIn('felix@example.com')];
  const invoice = (chargeCardEnabled: boolean) =>
    anna('PATCH', '/organizations/v1.3/harbor-pier', { organization: { chargeCardEnabled } });
  const purchase = { ...stripe, startDate: start, membership: {} };
  const { paymentRequest } = await buy(felix, 'plan-flex', purchase);
  await invoice(false);
  setPaymentStatus(data, paymentRequest.id, 'APPROVED');
  await invoice(true);

  const { membership } = (await anna('GET', '/memberships/v1.3/9')).body;
  const path = method === 'PUT' ? '/memberships/v1.4/9/plan' : '/memberships/v1.2/9/plan';
  expect((await anna(method, path, changes && { membership: { ...membership, ...changes } })).status).toBe(200);
  expect(data.bills.filter(({ finalizeDate, membershipRef }) => membershipRef === '9' && !finalizeDate)).toEqual([]);
  const own = data.transactionsMoney.filter(({ goods, userRef }) => goods === 'Plan' && userRef === 'user-felix');
  expect(own.map(({ money }) => money.amount)).toEqual(payments);
});

const [inMarch, inApril] = ['2026-03-24T23:00:00Z', '2026-03-31T22:00:00Z'];
test.each<[string, { starts: string[]; end: string; total: number }]>([
  ['in its shortened first period', { starts: [inApril, inMarch], end: '2026-03-26T12:00:00Z', total: 27.1 }],
  ['in its next period', { starts: [inApril, inMarch], end: '2026-04-02T12:00:00Z', total: 147.1 }],
  ['after a part was invoiced', { starts: [inMarch, inApril, inMarch], end: '2026-03-26T12:00:00Z', total: 27.1 }],
])(
  'charges only the started periods of a prepaid plan that is moved to an earlier date and canceled %s',
  async (...row) => {
    const [, { starts, end, total }] = row;
    const { data, signIn } = await startTestServer();
    Object.assign(data.organizations.find(({ id }) => id === 'harbor-pier') ?? {}, { billingCycleAnchor: 'day' });
    const [anna, felix] = [await signIn('anna@example.com'), await signIn('felix@example.com')];
    const { paymentRequest } = await buy(felix, 'plan-flex', { ...stripe, startDate: starts[0], membership: {} });
    setPaymentStatus(data, paymentRequest.id, 'APPROVED');
    data.bills = [];
    const listBills = () => data.bills.filter(({ membershipRef, voidDate }) => membershipRef === '9' && !voidDate);
    for (const planDateStart of starts.slice(1)) {
      const { membership } = (await anna('GET', '/memberships/v1.3/9')).body;
      await anna('PUT', '/memberships/v1.4/9/plan', { membership: { ...membership, planDateStart } });
      for (const { finalizeDate, id } of listBills())
        if (!finalizeDate) await anna('POST', `/bills/v1.0/${id}/finalize`);
    }
    now.mockReturnValue(Date.parse(end));
    expect((await anna('DELETE', '/memberships/v1.2/9/plan')).status).toBe(200);
    const payments = data.transactionsMoney.filter(
      ({ goods, userRef }) => goods === 'Plan' && userRef === 'user-felix',
    );
    const charges = [...payments.map(({ money }) => money), ...listBills()];
    expect(charges.reduce((sum, { amount }) => sum + amount, 0)).toBeCloseTo(total, 2);
  },
);

test("doesn't bill a plan again if it has ended before its payment arrives", async () => {
  const { data, signIn } = await startTestServer();
  const felix = await signIn('felix@example.com');
  Object.assign(data.plans.find(({ id }) => id === 'plan-flex') ?? {}, { period: 'DAY' });
  const { paymentRequest } = await buy(felix, 'plan-flex', { ...stripe, membership: {}, planRepeat: false });
  const bills = data.bills.length;
  now.mockReturnValue(Date.parse('2026-03-12T12:00:00Z'));
  setPaymentStatus(data, paymentRequest.id, 'APPROVED');
  await felix('GET', '/settings/v1.0');
  expect(data.memberships.find(({ id }) => id === 9)).toMatchObject({ planPeriod: null });
  expect(data.bills).toHaveLength(bills);
});

test('refunds a plan to the user who has paid, even if they have bought the same plan for a company', async () => {
  const { data, signIn } = await startTestServer();
  const [anna, newcomer] = [await signIn('anna@example.com'), await signIn('newcomer@example.com')];
  const pay = async (purchase: object) => {
    const { membership, paymentRequest } = await buy(newcomer, 'plan-flex', { ...stripe, ...purchase });
    setPaymentStatus(data, paymentRequest.id, 'APPROVED');
    return membership;
  };
  const { id, userRef } = await pay({ membership: {}, startDate: '2026-04-11T12:00:00Z' });
  await pay({ company: { title: 'Newcomers' } });
  await anna('DELETE', `/memberships/v1.2/${id}/plan`);
  const payments = data.transactionsMoney.filter((each) => each.userRef === userRef);
  expect(payments.map(({ companyRef, money, refund }) => [money.amount, Boolean(companyRef), Boolean(refund)])).toEqual(
    [
      [120, false, true],
      [120, true, false],
      [-120, false, false],
    ],
  );
});

test.each(['PENDING', 'PROCESSING'])(
  'activates no plan if the buyer deletes their account while the payment is %s',
  async (status) => {
    const server = await startTestServer();
    const { data } = server;
    const newcomer = await server.signIn('newcomer@example.com');
    const { membership, paymentRequest } = await buy(newcomer, 'plan-flex', { ...stripe, membership: {} });
    if (status === 'PROCESSING') setPaymentStatus(data, paymentRequest.id, status);
    // A company has bought the same plan before.
    const [earlier] = data.transactionsMoney.splice(-1);
    data.transactionsMoney.push(
      { ...earlier!, id: 'earlier', userRef: 'user-elif', companyRef: 'tidewater', money: { ...earlier!.money } },
      earlier!,
    );
    await newcomer('DELETE', `/users/v1.1/${membership.userRef}`);
    setPaymentStatus(data, paymentRequest.id, 'APPROVED');

    const isOwn = ({ userRef }: { userRef?: string }) => userRef === membership.userRef;
    expect(data.memberships.filter(isOwn)).toMatchObject([
      { type: 'nonmember', isSubscriptionPurchaseInProcess: false },
    ]);
    const own = data.transactionsMoney.filter(isOwn);
    expect(own.filter(({ companyRef }) => companyRef)).toEqual([]);
    const paid = own.map(({ money }) => [money.status, money.amount]);
    expect(paid).toEqual(
      status === 'PENDING'
        ? [['FAILED', 120]]
        : [
            ['APPROVED', 120],
            ['APPROVED', -120],
          ],
    );
  },
);
