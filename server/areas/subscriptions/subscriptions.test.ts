/** @jest-environment node */

import { getCurrentAndNextTerms, getCurrentTerms } from '@/data/money/subscriptionTerms';
import { BILL_ITEM_TYPE_PLAN, BILL_ITEM_TYPE_PLAN_ADDON } from '@/data/records/billItem';
import { startTestServer } from '../../testClient';

const now = jest.spyOn(Date, 'now');
const goTo = (date: string) => now.mockReturnValue(Date.parse(date));
beforeEach(() => goTo('2026-03-10T12:00:00Z'));
afterAll(() => now.mockRestore());

const terms = {
  planRef: 'plan-team',
  planPrice: 500,
  planAddons: [
    { id: 'parking', title: 'Parking', amount: 80 },
    { id: 'locker', title: 'Locker', amount: 12.5 },
  ],
  planCreditsAmount: 40,
  planDateStart: '2026-03-09T23:00:00.000Z',
  rooms: [{ id: 'room-1', title: 'Lighthouse' }],
};

test('bills a company for its plan every month, and withdraws credits, rooms and payment by invoice when the plan ends', async () => {
  const server = await startTestServer();
  const anna = await server.signIn('anna@example.com');
  const readCompany = async () => (await anna('GET', '/companies/v1.1/tidewater')).body.company;
  const isItsOwn = ({ billRef }: { billRef: string }) =>
    server.data.bills.some(({ companyRef, id }) => id === billRef && companyRef === 'tidewater');
  const listLines = () =>
    server.data.billItems
      .filter(isItsOwn)
      .map(({ type, amount, plan, planAddon }) => [type, amount, (plan ?? planAddon)?.title]);
  const room = server.data.rooms.find(({ id }) => id === 'room-1');
  Object.assign(room ?? {}, { companies: [{ id: 'brightside' }] });
  const assign = (changes: object) => anna('POST', '/companies/v1.1/tidewater/plan/assign', { ...terms, ...changes });

  for (const planDateEnd of ['2026-03-01T00:00:00Z', terms.planDateStart])
    expect((await assign({ planDateEnd })).body.type).toBe('EXCEPTION_PLAN_ASSIGN_DATE_END_INVALID');
  expect((await assign({ planRef: 'plan-studio' })).status).toBe(404);

  expect((await assign({ planTitle: 'Sent by mistake' })).body.company).toMatchObject({
    planTitle: 'Team',
    planPeriod: 'MONTH',
    planAddons: [{ title: 'Locker' }, { title: 'Parking' }],
    planWithAddonsPrice: 592.5,
    planIntervalDateEnd: '2026-04-09T21:59:00.000Z',
    planNextIntervalDateStart: '2026-04-09T22:00:00.000Z',
    creditsBalance: 40,
    rooms: [{ id: 'room-1', title: 'Lighthouse' }],
  });
  expect((await assign({})).body.type).toBe('EXCEPTION_ORGANIZATION_PLAN_ALREADY_PURCHASED');
  const firstMonth = [
    [BILL_ITEM_TYPE_PLAN, 500, 'Team'],
    [BILL_ITEM_TYPE_PLAN_ADDON, 12.5, 'Locker'],
    [BILL_ITEM_TYPE_PLAN_ADDON, 80, 'Parking'],
  ];
  expect(listLines()).toEqual(firstMonth);

  // The company keeps its plan after the plan was deleted. The new price applies from the next month, of which ten days
  // remain.
  await anna('DELETE', '/plans/v1.0/plan-team');
  const company = {
    ...terms,
    planPrice: 300,
    planAddons: [],
    planCredits: 25,
    planDateStart: '2026-01-01T00:00:00Z',
    planDateEnd: '2026-04-19T22:00:00.000Z',
    creditsBalance: 1000,
    billRoomBookingEnabled: true,
  };
  expect((await anna('PUT', '/companies/v1.2/tidewater/plan', { company })).body.company).toMatchObject({
    planTitle: 'Team',
    planWithAddonsPrice: 300,
    planDateStart: terms.planDateStart,
    creditsBalance: 40,
    billRoomBookingEnabled: true,
  });
  expect(listLines()).toEqual(firstMonth);

  // A changed billing cycle only applies to later subscriptions.
  await anna('PATCH', '/organizations/v1.3/harbor-pier', { organization: { billingCycleAnchor: 'day' } });

  goTo('2026-04-09T22:00:00Z');
  expect(await readCompany()).toMatchObject({ creditsBalance: 8.333, planIntervalDateEnd: company.planDateEnd });
  expect(listLines()).toEqual([...firstMonth, [BILL_ITEM_TYPE_PLAN, 100, 'Team']]);

  goTo('2026-04-19T22:00:00Z');
  const ended = { creditsBalance: 0, planPeriod: null, rooms: [], billRoomBookingEnabled: false };
  expect(await readCompany()).toMatchObject(ended);
  expect(room?.companies).toEqual([{ id: 'brightside' }]);
  // Newest first, even if transactions have the same date.
  const history = (await anna('GET', '/transactions/v1.2/credits?companyRef=tidewater')).body.transactionsCredits;
  expect(history.map(({ amount }: { amount: number }) => amount)).toEqual([-8.333, 8.333, -40, 40]);
});

test('grants nothing before a subscription starts, and allows changing its start date', async () => {
  const server = await startTestServer();
  const anna = await server.signIn('anna@example.com');
  const path = '/memberships/v1.3/9';
  const before = (await anna('GET', path)).body.membership;
  const planned = { planPeriod: 'WEEK', planPrice: 70, planCreditsAmount: 5, planDiscountRoomBooking: 100 };
  const { membership } = (
    await anna('POST', `${path}/plan/assign`, { ...planned, planDateStart: '2026-03-15T23:00:00Z' })
  ).body;
  expect(membership).toMatchObject({ planPeriod: 'WEEK', creditsBalance: before.creditsBalance });
  expect(membership).not.toHaveProperty('planIntervalDateStart');

  const cycles = `/subscriptions/v1.0/cycles?startDate=2026-03-15T23:00:00Z&subscriptionRef=${membership.subscriptionRef}`;
  expect((await anna('GET', cycles)).body.cycles).toEqual([
    { number: 1, endDate: '2026-03-22T22:59:00.000Z' },
    { number: 2, endDate: '2026-03-29T21:59:00.000Z' },
    { number: 3, endDate: '2026-04-05T21:59:00.000Z' },
  ]);
  const felix = await server.signIn('felix@example.com');
  const desk = '/desks/v1.1/desk-1/payment_methods?seats=1&startDate=2026-03-16T12:00:00Z';
  const canBeBilled = async () =>
    (await felix('GET', desk)).body.paymentMethods.some(({ type }: { type: string }) => /USER_BILL/.test(type));
  expect(await canBeBilled()).toBe(false);
  expect((await felix('GET', cycles)).status).toBe(403);
  expect((await felix('DELETE', '/memberships/v1.2/9/plan')).status).toBe(403);

  const moved = { ...membership, planDateStart: '2026-03-11T23:00:00Z' };
  await anna('PUT', '/memberships/v1.4/9/plan', { membership: moved });
  goTo('2026-03-12T00:00:00Z');
  expect((await anna('GET', path)).body.membership).toMatchObject({
    creditsBalanceExpiring: 5,
    planIntervalDateEnd: '2026-03-18T22:59:00.000Z',
  });
  expect(await canBeBilled()).toBe(true);
});

test('keeps earlier day passes when a subscription is cancelled before it starts', async () => {
  const server = await startTestServer();
  const anna = await server.signIn('anna@example.com');
  const felix = server.data.memberships.find(({ id }) => id === 9);
  Object.assign(felix ?? {}, { dayPassesBalance: 3, dayPassesBalanceExpiring: 3 });
  const planned = { planPeriod: 'WEEK', planDayPassesAmount: 5, planDateStart: '2026-03-15T23:00:00Z' };
  await anna('POST', '/memberships/v1.3/9/plan/assign', planned);
  expect((await anna('DELETE', '/memberships/v1.2/9/plan')).status).toBe(200);
  expect(felix).toMatchObject({ dayPassesBalance: 3, planPeriod: null });
  await anna('POST', '/memberships/v1.2/9/delete');
  expect(felix).toMatchObject({ dayPassesBalance: 3, type: 'nonmember' });
});

test('charges for the rest of the period and grants its credits when the end date of a subscription is removed', async () => {
  const server = await startTestServer();
  const anna = await server.signIn('anna@example.com');
  const path = '/companies/v1.2/tidewater/plan';
  const listAmounts = () =>
    server.data.billItems
      .filter(({ billRef }) =>
        server.data.bills.some(({ companyRef, id }) => id === billRef && companyRef === 'tidewater'),
      )
      .map(({ amount }) => amount);
  // Prorated for 10 of 31 days.
  const company = { ...terms, planPrice: 310, planAddons: [], planDateEnd: '2026-03-19T23:00:00Z' };
  await anna('POST', '/companies/v1.1/tidewater/plan/assign', company);
  const getCredits = () => server.data.companies.find(({ id }) => id === 'tidewater')?.creditsBalance;
  expect([listAmounts(), getCredits()]).toEqual([[100], 12.903]);
  // New terms apply from the next period.
  const raised = { ...company, planCredits: 80, planPrice: 620, planDateEnd: undefined };
  const longer = (await anna('PUT', path, { company: raised })).body.company;
  expect([listAmounts(), getCredits(), longer.planIntervalDateEnd]).toEqual([
    [100, 210],
    40,
    '2026-04-09T21:59:00.000Z',
  ]);

  await anna('PATCH', '/organizations/v1.3/harbor-pier', { organization: { chargeCardEnabled: false } });
  goTo('2026-04-10T12:00:00Z');
  await anna('GET', '/companies/v1.1/tidewater');
  expect(listAmounts()).toEqual([100, 210]);
});

const untilMarch19 = { planDateEnd: '2026-03-19T23:00:00Z' };
test.each([
  ['its plan is cancelled before they begin', '2026-03-10T18:00:00Z', undefined, [100]],
  ['its plan is cancelled after they have begun', '2026-03-21T12:00:00Z', undefined, [100, 210]],
  ['its plan gets its former end date again', '2026-03-25T12:00:00Z', untilMarch19, [100]],
])(
  'charges days that were added to the current period only once they have started: %s',
  async (_, date, endAgain, amounts) => {
    const server = await startTestServer();
    const anna = await server.signIn('anna@example.com');
    const company = { ...terms, planPrice: 310, planAddons: [], ...untilMarch19 };
    await anna('POST', '/companies/v1.1/tidewater/plan/assign', company);
    const change = (end: object) => anna('PUT', '/companies/v1.2/tidewater/plan', { company: { ...company, ...end } });
    await change({ planDateEnd: null });
    if (endAgain) await change(endAgain);
    goTo(date);
    if (!endAgain) await anna('DELETE', '/companies/v1.0/tidewater/plan');
    expect((await anna('GET', '/companies/v1.1/tidewater')).body.company.planPeriod).toBeNull();
    const bills = server.data.bills.filter(({ companyRef }) => companyRef === 'tidewater').map(({ amount }) => amount);
    expect(bills).toEqual(amounts);
  },
);

const full = [310, 62, 3];
test.each([
  ['starts within a month', 'day', {}, undefined, [[220, 44, 2], full], 44],
  ['will start within a month', 'day', { planDateStart: '2026-03-19T23:00:00Z' }, undefined, [[120, 24, 1], full], 0],
  ['ends within its period', 'any', untilMarch19, undefined, [[100, 20, 1]], 20],
  [
    'ends within the next period',
    'any',
    { planDateEnd: '2026-04-19T22:00:00Z' },
    undefined,
    [full, [103.33, 20.667, 1]],
    62,
  ],
  ['no longer ends within its period', 'any', untilMarch19, { planDateEnd: null }, [full, full], 62],
  ['is changed to end within its period', 'any', {}, untilMarch19, [full], 62],
])('returns price and credits of the current and next period when a plan %s', async (...row) => {
  const [, billingCycleAnchor, dates, changes, expected, balance] = row;
  const server = await startTestServer();
  const anna = await server.signIn('anna@example.com');
  await anna('PATCH', '/organizations/v1.3/harbor-pier', { organization: { billingCycleAnchor } });
  const planned = { ...terms, planPrice: 310, planAddons: [], planCreditsAmount: 62, planDayPassesAmount: 3, ...dates };
  await anna('POST', '/companies/v1.1/tidewater/plan/assign', planned);
  const { planCreditsAmount: planCredits, planDayPassesAmount: planDayPasses } = planned;
  if (changes)
    await anna('PUT', '/companies/v1.2/tidewater/plan', {
      company: { ...planned, planCredits, planDayPasses, ...changes },
    });
  const { company } = (await anna('GET', '/companies/v1.1/tidewater')).body;
  const read = getCurrentAndNextTerms(company).map((each) => [
    each.planWithAddonsPrice,
    each.planCredits,
    each.planDayPasses,
  ]);
  expect([read, company.creditsBalance ?? 0]).toEqual([expected, balance]);
});

const march = (day: number) => `2026-03-${day}T00:00:00+01:00`;
const april = (day: number) => `2026-04-${String(day).padStart(2, '0')}T00:00:00+02:00`;
const inApril = { planDateStart: april(1) };
const tenDays = { planDateEnd: april(11) };
const forGood = { planDateEnd: null };
test.each<[string, { planned: object; changes: object[]; total: number }]>([
  ['the invoice is voided', { planned: inApril, changes: [], total: 300 }],
  ['the plan starts six days later', { planned: { planDateStart: march(26) }, changes: [inApril], total: 300 }],
  ['the plan starts six days earlier', { planned: inApril, changes: [{ planDateStart: march(26) }], total: 358.06 }],
  ['the end date is removed', { planned: { ...inApril, ...tenDays }, changes: [forGood], total: 300 }],
  ['the plan is shortened and extended again', { planned: inApril, changes: [tenDays, forGood], total: 300 }],
])('charges each day of a plan once when it is invoiced in advance and then %s', async (_, { planned, ...test }) => {
  const server = await startTestServer();
  const anna = await server.signIn('anna@example.com');
  await anna('PATCH', '/organizations/v1.3/harbor-pier', { organization: { billingCycleAnchor: 'day' } });
  const company = { planPeriod: 'MONTH', planPrice: 300, ...forGood, ...planned };
  await anna('POST', '/companies/v1.1/tidewater/plan/assign', company);
  const isOwn = (bill: { companyRef?: string | null }) => bill.companyRef === 'tidewater';
  const { id } = server.data.bills.find(isOwn)!;
  await anna('POST', `/bills/v1.0/${id}/finalize`);
  for (const changes of test.changes)
    await anna('PUT', '/companies/v1.2/tidewater/plan', { company: Object.assign(company, changes) });
  if (test.changes.length === 0) {
    await anna('PUT', `/bills/v1.1/${id}/void`);
    expect(server.data.bills.findLast(isOwn)?.amountWithUpcomingItems).toBe(300);
  }

  for (const date of [march(27), april(2)]) {
    goTo(date);
    await anna('GET', '/settings/v1.0');
  }
  const bills = server.data.bills.filter((bill) => isOwn(bill) && !bill.voidDate).map((bill) => bill.id);
  const lines = server.data.billItems.filter(({ billRef }) => bills.includes(billRef));
  expect(lines.reduce((sum, { amount = 0 }) => sum + amount, 0)).toBeCloseTo(test.total, 2);
});

test.each<[string, { anchor: string; planned: object; moved: object; total: number }]>([
  ['part of the invoiced month', { anchor: 'day', planned: {}, moved: {}, total: 58.06 }],
  ['the invoiced month', { anchor: 'any', planned: {}, moved: {}, total: 300 }],
  ['more than the invoiced days', { anchor: 'any', planned: tenDays, moved: forGood, total: 300 }],
])(
  'charges only the first period of a plan that starts earlier than invoiced and is canceled in it: %s',
  async (_, { anchor, planned, moved, total }) => {
    const server = await startTestServer();
    const anna = await server.signIn('anna@example.com');
    await anna('PATCH', '/organizations/v1.3/harbor-pier', { organization: { billingCycleAnchor: anchor } });
    const planAddons = [{ id: 'parking', title: 'Parking', amount: 100 }];
    const company = { planPeriod: 'MONTH', planPrice: 200, planAddons, ...inApril, ...planned };
    await anna('POST', '/companies/v1.1/tidewater/plan/assign', company);
    const listOwn = () =>
      server.data.bills.filter(({ companyRef, voidDate }) => companyRef === 'tidewater' && !voidDate);
    await anna('POST', `/bills/v1.0/${listOwn()[0]?.id}/finalize`);
    await anna('PUT', '/companies/v1.2/tidewater/plan', {
      company: { ...company, ...moved, planDateStart: march(26) },
    });
    goTo(march(28));
    expect((await anna('DELETE', '/companies/v1.0/tidewater/plan')).status).toBe(200);
    expect(listOwn().reduce((sum, { amount }) => sum + amount, 0)).toBeCloseTo(total, 2);
  },
);

const desk = { planRef: 'plan-desk', planPrice: 290, planCredits: 20 };
const flex = { planRef: 'plan-flex', planPrice: 120, planCredits: 10 };
test.each<[string, end: object, changes: object, ...expected: unknown[]]>([
  ['replaced', forGood, { ...flex, ...forGood }, ['Own Desk', 20, 290], ['Flex', 10, 410]],
  ['replaced and extended', tenDays, { ...flex, ...forGood }, ['Own Desk', 20, 290], ['Flex', 10, 410]],
  ['shortened and extended again', forGood, { ...desk, ...tenDays }, ['Own Desk', 20, 290], ['Own Desk', 20, 580]],
  ['replaced, and its invoice is voided', forGood, { ...flex, ...forGood }, ['Flex', 10, 120], ['Flex', 10, 240]],
])(
  'applies the invoiced terms for the first period when a plan is invoiced in advance and then %s',
  async (how, end, changes, ...expected) => {
    const server = await startTestServer();
    const anna = await server.signIn('anna@example.com');
    const listOwn = () =>
      server.data.bills.filter(({ companyRef, voidDate }) => companyRef === 'tidewater' && !voidDate);
    const issueAll = async () => {
      for (const { finalizeDate, id } of listOwn()) if (!finalizeDate) await anna('POST', `/bills/v1.0/${id}/finalize`);
    };
    const planned = { ...desk, ...inApril, ...end, planCreditsAmount: desk.planCredits };
    await anna('POST', '/companies/v1.1/tidewater/plan/assign', planned);
    await issueAll();
    const path = '/companies/v1.2/tidewater/plan';
    await anna('PUT', path, { company: { ...inApril, ...changes } });
    if (/voided/.test(how)) await anna('PUT', `/bills/v1.1/${listOwn()[0]?.id}/void`);
    await issueAll();

    for (const [index, date] of [april(2), '2026-05-02T00:00:00+02:00'].entries()) {
      goTo(date);
      const { company } = (await anna('PUT', path, { company: { ...changes, ...forGood } })).body;
      const total = listOwn().reduce((sum, { amount }) => sum + amount, 0);
      expect([getCurrentTerms(company).planTitle, company.creditsBalance, total]).toEqual(expected[index]);
    }
  },
);

test('assigns a room to a company only from the first to the last day of its plan', async () => {
  const server = await startTestServer();
  const anna = await server.signIn('anna@example.com');
  const rooms = [{ id: 'room-2' }];
  const plan = { planPeriod: 'MONTH', planPrice: 0, rooms };
  const { company } = (await anna('GET', '/companies/v1.1/brightside')).body;
  await anna('PUT', '/companies/v1.2/brightside/plan', { company: { ...company, rooms, planDateEnd: april(1) } });
  await anna('POST', '/companies/v1.1/tidewater/plan/assign', { ...plan, planDateStart: april(11) });

  const readWho = async (act: (email: string) => Promise<unknown>) => {
    const people = ['jonas', 'elif', 'felix'];
    const responses = await Promise.all(people.map((name) => act(`${name}@example.com`)));
    return people.filter((_, index) => responses[index]).join(' ');
  };
  const who = (dateStart: string) =>
    readWho(async (email) => {
      const dateEnd = new Date(Date.parse(dateStart) + 3_600_000).toISOString();
      const client = await server.signIn(email);
      const { body } = await client('POST', '/room_bookings/v1.0', {
        roomBooking: { roomRef: 'room-2', dateStart, dateEnd },
      });
      return body.type !== 'EXCEPTION_BOOKING_BOOKER_INVALID';
    });
  const noon = (date: string) => new Date(Date.parse(date) + 12 * 3_600_000).toISOString();
  expect(await who(noon(march(20)))).toBe('jonas');
  expect(await who(noon(april(2)))).toBe('jonas elif felix');
  expect(await who(noon(april(12)))).toBe('elif');
  const seeing = await readWho(async (email) => {
    const { rooms: seen } = (await (await server.signIn(email))('GET', '/rooms/v1.0?organizationRef=harbor-pier')).body;
    return seen.some(({ id }: { id: string }) => id === 'room-2');
  });
  expect(seeing).toBe('jonas');

  await anna('PUT', '/companies/v1.0/tidewater', { company: { title: 'High Tide' } });
  const { room } = (await anna('GET', '/rooms/v1.0/room-2')).body;
  expect(room.companies.map(({ title }: { title: string }) => title)).toEqual([company.title, 'High Tide']);
});

test.each([
  ['an office', 'desk-8'],
  ['a hot desk', 'desk-1'],
])('assigns %s to a company for the whole day on which its plan starts', async (_, deskRef) => {
  const server = await startTestServer();
  const anna = await server.signIn('anna@example.com');
  const plan = { planPeriod: 'MONTH', planPrice: 0, planDateStart: new Date(Date.now()).toISOString() };
  await anna('POST', '/companies/v1.1/tidewater/plan/assign', { ...plan, desks: [{ id: deskRef }] });
  const refused = async (email: string) => {
    const deskBooking = { deskRef, seats: 1, startDate: plan.planDateStart };
    const { body } = await (await server.signIn(email))('POST', '/desk_bookings/v1.1', { deskBooking });
    return body.type === 'EXCEPTION_USER_HAS_NO_PERMISSION';
  };
  expect([await refused('elif@example.com'), await refused('felix@example.com')]).toEqual([false, true]);
});

test('lets other members book a desk until the day before it is assigned to a company', async () => {
  const server = await startTestServer();
  const [anna, felix] = [await server.signIn('anna@example.com'), await server.signIn('felix@example.com')];
  const plan = { planPeriod: 'MONTH', planPrice: 0, planDateStart: april(1), desks: [{ id: 'desk-2' }] };
  await anna('POST', '/companies/v1.1/tidewater/plan/assign', plan);
  const book = async (startDate: string) => {
    const deskBooking = { deskRef: 'desk-2', seats: 1, startDate, paymentType: 'PAYMENT_TYPE_FREE' };
    return (await felix('POST', '/desk_bookings/v1.1', { deskBooking })).body.type;
  };
  expect(await book('2026-03-31T00:00:00+02:00')).toBeUndefined();
  expect(await book(april(1))).toBe('EXCEPTION_USER_HAS_NO_PERMISSION');
});

test('applies new terms from the next period, and returns the current ones until then', async () => {
  const server = await startTestServer();
  const anna = await server.signIn('anna@example.com');
  const daniel = await server.signIn('daniel@example.com');
  const readPrice = async () => (await daniel('GET', '/rooms/v1.0/room-2/price?seconds=3600')).body.price.money;
  const { company } = (await anna('GET', '/companies/v1.1/brightside')).body;
  const agreeOn = (planDiscountRoomBooking: number, planPrice: number, planRef = company.planRef) =>
    anna('PUT', '/companies/v1.2/brightside/plan', {
      company: { ...company, planDiscountRoomBooking, planPrice, planRef },
    });
  const readTerms = async () =>
    getCurrentAndNextTerms((await daniel('GET', '/companies/v1.1/brightside')).body.company).map((terms) => [
      terms.planDiscountRoomBooking,
      terms.planPrice,
      terms.planTitle,
    ]);
  for (const [percent, price, planRef, title] of [
    [75, 600, 'plan-team', 'Team'],
    [50, 500, 'plan-flex', 'Flex'],
  ] as const) {
    await agreeOn(percent, price, planRef);
    expect([await readPrice(), ...(await readTerms())]).toEqual([18, [25, 580, 'Team'], [percent, price, title]]);
  }
  goTo(company.planNextIntervalDateStart);
  expect([await readPrice(), ...(await readTerms())]).toEqual([12, [50, 500, 'Flex'], [50, 500, 'Flex']]);

  // The terms of the current period end with the subscription, too.
  await agreeOn(25, 500);
  await anna('DELETE', `/companies/v1.0/brightside/plan?subscriptionRef=${company.subscriptionRef}`);
  expect([await readPrice(), ...(await readTerms())]).toEqual([24, [0, 0, null]]);
});

test('applies a new tax rate from the next period, and returns the price including it', async () => {
  const server = await startTestServer();
  const anna = await server.signIn('anna@example.com');
  await anna('PATCH', '/organizations/v1.3/harbor-pier', { organization: { taxIsInclusive: false, taxRate: 20 } });
  const { membership } = (await anna('GET', '/memberships/v1.3/3')).body;
  expect(membership).toMatchObject({ planPrice: 120, planTaxIsInclusive: false, planTaxRate: 20 });
  expect(membership.planIntervalTerms).toMatchObject({ planPrice: 120, planTaxRate: 0 });
  const { bills } = (await anna('GET', '/bills/v1.1?membershipRef=3')).body;
  expect(bills).toContainEqual(expect.objectContaining({ isActive: true, amountWithUpcomingItems: 144 }));
});
