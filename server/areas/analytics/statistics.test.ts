import { type StatisticsArea, statisticsPaths } from '@/data/records/statistics';
import { createSampleData } from '../../data/sampleData';
import { startTestServer, type TestClient } from '../../testClient';

const data = createSampleData();
// Cancelled orders are tested in ledger.test.ts.
data.orders = data.orders.filter(({ deleteDate }) => !deleteDate);
// An unknown payment type counts as a payment through the gateway.
data.orders.push({ ...data.orders[0]!, id: 'order-of-tomorrow', paymentType: 'PAYMENT_TYPE_OF_TOMORROW' });
const organizationRef = 'harbor-pier';
let server: Awaited<ReturnType<typeof startTestServer>>;
let anna: TestClient;

beforeAll(async () => {
  server = await startTestServer(data);
  anna = await server.signIn('anna@example.com');
});

const ask = async (area: StatisticsArea, kind: 'overview' | 'detailed', client = anna) =>
  client('GET', `${statisticsPaths[area]}/analytics/${kind}?organizationRef=${organizationRef}`);

const getDay = (date = '') => new Date(date).toLocaleDateString('sv', { timeZone: 'Europe/Berlin' });
const today = getDay(new Date().toISOString());

interface Dated {
  organizationRef?: string;
  createDate?: string;
  deleteDate?: string | null;
}

const isHere = (record: Dated) => record.organizationRef === organizationRef && !record.deleteDate;
const isThisMonth = ({ createDate }: Dated) => getDay(createDate).slice(0, 7) === today.slice(0, 7);

/** Sums up a value by day, without days whose sum is 0. */
const tally = <R extends Dated>(records: R[], getValue: (record: R) => number = () => 1) => {
  const days: Record<string, number> = {};
  for (const record of records) {
    const day = getDay(record.createDate);
    days[day] = Math.round(((days[day] ?? 0) + getValue(record)) * 100) / 100;
  }
  return Object.fromEntries(Object.entries(days).filter(([, value]) => value !== 0));
};
const readSeries = (series: { date: string; value: number }[]) =>
  Object.fromEntries(series.filter(({ value }) => value !== 0).map(({ date, value }) => [date, value]));
const readAll = (statistics: object) =>
  Object.fromEntries(
    Object.entries(statistics).map(([name, value]) => [name, Array.isArray(value) ? readSeries(value) : value]),
  );

test('returns statistics only to administrators of the location', async () => {
  const ben = await server.signIn('ben@example.com');
  for (const area of Object.keys(statisticsPaths) as StatisticsArea[]) {
    expect((await ask(area, 'overview', ben)).status).toBe(403);
    expect((await ask(area, 'overview', server.createClient())).status).toBe(401);
    if (area !== 'occupancy') expect((await ask(area, 'detailed', ben)).status).toBe(403);
  }
});

test('returns a value for every day until today, from the first of the month eleven months ago', async () => {
  const { applications } = (await ask('benefits', 'detailed')).body;
  const [year, month] = today.split('-').map(Number) as [number, number];
  expect(applications[0].date).toBe(new Date(Date.UTC(year, month - 12, 1)).toISOString().slice(0, 10));
  expect(applications.at(-1).date).toBe(today);
  expect(new Set(applications.map(({ date }: { date: string }) => date)).size).toBe(applications.length);
  expect(applications.length).toBe((Date.parse(today) - Date.parse(applications[0].date)) / 86_400_000 + 1);
});

interface Sale extends Dated {
  paymentType?: string;
  transaction?: { money?: { amount: number; currencyCode: string } };
  billItem?: { grossAmount: number; currencyCode: string };
}

const getAmount = ({ billItem, transaction }: Sale, currency: string) => {
  if (billItem) return billItem.currencyCode === currency ? billItem.grossAmount : 0;
  return transaction?.money?.currencyCode === currency ? transaction.money.amount : 0;
};
const paidBy = (sales: Sale[], ...types: string[]) =>
  tally(sales.filter((sale) => types.includes(sale.paymentType ?? '')));

test.each([
  { area: 'rooms', sales: data.roomBookings, count: 'bookings', kinds: 'bookingsByPaymentType' },
  { area: 'desks', sales: data.deskBookings, count: 'bookings', kinds: 'bookingsByPaymentType' },
  {
    area: 'events',
    sales: data.eventUsers.filter(({ role }) => role === 'attendee'),
    count: 'attendees',
    kinds: 'ticketsByPaymentType',
  },
  { area: 'shop', sales: data.orders, count: 'orders', kinds: 'ordersByPaymentType' },
] satisfies { area: StatisticsArea; sales: Sale[]; count: string; kinds: string }[])(
  'returns number, payment types and volume of sales in the area "$area"',
  async ({ area, sales: all, count, kinds }) => {
    const sales: Sale[] = all.filter(isHere);
    const overview = (await ask(area, 'overview')).body;
    const ofMonth = sales.filter(isThisMonth);
    expect(overview).toEqual({
      [count]: ofMonth.length,
      volume: ofMonth.reduce((sum, sale) => sum + getAmount(sale, 'EUR'), 0),
      period: today,
    });

    const detailed = (await ask(area, 'detailed')).body;
    expect(readAll(detailed[kinds])).toMatchObject({
      free: paidBy(sales, 'PAYMENT_TYPE_FREE'),
      credits: paidBy(sales, 'PAYMENT_TYPE_CREDITS_PERSONAL'),
      invoices: paidBy(sales, 'PAYMENT_TYPE_USER_BILL'),
      paymentGateway: paidBy(sales, 'PAYMENT_TYPE_STRIPE_CARD', 'PAYMENT_TYPE_OF_TOMORROW'),
      ...(area === 'desks' && { dayPasses: paidBy(sales, 'PAYMENT_TYPE_DAY_PASSES_PERSONAL') }),
    });
    const currencies = ['EUR', 'GBP'].filter((currency) => sales.some((sale) => getAmount(sale, currency) > 0));
    expect(detailed.volume.map(readAll)).toEqual(
      currencies.map((currency) => ({ currency, values: tally(sales, (sale) => getAmount(sale, currency)) })),
    );
  },
);

test('groups desk bookings by desk type', async () => {
  const { bookingsByDeskType, volumeByDeskType } = (await ask('desks', 'detailed')).body;
  const ofType = (type: string) =>
    data.deskBookings
      .filter(isHere)
      .filter(({ deskRef }) => data.desks.find(({ id }) => id === deskRef)?.type === type);
  const types = { hotDesks: 'hotDesk', dedicatedDesks: 'dedicatedDesk', offices: 'office' };
  for (const [name, type] of Object.entries(types)) {
    expect(readSeries(bookingsByDeskType[name])).toEqual(tally(ofType(type)));
    expect(readSeries(volumeByDeskType[0][name])).toEqual(tally(ofType(type), (sale) => getAmount(sale, 'EUR')));
  }
});

test('counts posts, likes, comments, benefit applications, support tickets and visits', async () => {
  const activities = data.activities.filter(isHere);
  const reactions = data.activityReactions.filter(({ activityRef }) => activities.some(({ id }) => id === activityRef));
  const likes = reactions.filter(({ type, parentReactionRef }) => type === 'like' && !parentReactionRef);
  const comments = reactions.filter(({ type }) => type === 'comment');
  expect(readAll((await ask('feed', 'detailed')).body)).toEqual({
    activities: tally(activities),
    likes: tally(likes),
    comments: tally(comments),
  });
  expect((await ask('feed', 'overview')).body).toEqual({
    activities: activities.filter(isThisMonth).length,
    likes: likes.filter(isThisMonth).length,
    comments: comments.filter(isThisMonth).length,
    period: today,
  });

  const applications = data.benefitApplications.filter(isHere);
  expect(readAll((await ask('benefits', 'detailed')).body)).toEqual({ applications: tally(applications) });
  expect((await ask('benefits', 'overview')).body.applications).toBe(applications.filter(isThisMonth).length);

  const tickets = data.tickets.filter(isHere);
  const { ticketsByStatus, ticketsByType } = (await ask('support', 'detailed')).body;
  for (const status of ['new', 'inProgress', 'solved', 'closed'])
    expect(readSeries(ticketsByStatus[status])).toEqual(tally(tickets.filter((each) => each.status === status)));
  for (const type of new Set(tickets.map((ticket) => ticket.type)))
    expect(readSeries(ticketsByType[type])).toEqual(tally(tickets.filter((each) => each.type === type)));
  expect((await ask('support', 'overview')).body.tickets).toBe(
    tickets.filter(({ status }) => status !== 'solved' && status !== 'closed').length,
  );

  const [visits, contacts] = [data.visits.filter(isHere), data.visitorContacts.filter(isHere)];
  expect((await ask('visitors', 'overview')).body).toEqual({
    visits: visits.filter(isThisMonth).length,
    contacts: contacts.filter(isThisMonth).length,
    period: today,
  });
});

test('counts visit requests as approved, rejected or pending', async () => {
  const [first, second] = data.visitRequests.map(({ id }) => id);
  const ben = await server.signIn('ben@example.com');
  const pendingBefore = data.visitRequests.length;
  await anna('POST', `/visits/v1.0/requests/${first}/approve`);
  await ben('POST', `/visits/v1.0/requests/${second}/reject`);
  const sum = (series: { value: number }[]) => series.reduce((total, { value }) => total + value, 0);
  const { requestsApproved, requestsPending, requestsRejected, visitRegistrations, contacts } = (
    await ask('visitors', 'detailed')
  ).body;
  expect([requestsApproved, requestsRejected, requestsPending].map(sum)).toEqual([1, 1, pendingBefore - 2]);
  expect(readSeries(visitRegistrations)).toEqual(
    tally(data.visits.filter((visit) => isHere(visit) && !visit.visitRequestRef)),
  );
  expect(readSeries(contacts)).toEqual(tally(data.visitorContacts.filter(isHere)));
});

test('sums up received payments, and groups invoices by state', async () => {
  const payments = data.transactionsMoney
    .filter(({ money }) => money.status === 'APPROVED')
    .map((payment) => ({ ...payment, createDate: payment.date }));
  const { quantity, volume } = (await ask('payments', 'detailed')).body;
  const goods = { rooms: ['RoomBooking'], desks: ['DeskBooking'], shop: ['Service'], invoices: ['Invoice', 'Plan'] };
  for (const [name, kinds] of Object.entries(goods)) {
    const ofKind = payments.filter((payment) => kinds.includes(payment.goods ?? ''));
    expect(readSeries(quantity[name])).toEqual(tally(ofKind.filter(({ money }) => money.amount > 0)));
    expect(readSeries(volume[0][name])).toEqual(tally(ofKind, ({ money }) => money.amount));
  }
  const received = payments.filter(isThisMonth).reduce((sum, { money }) => sum + money.amount, 0);
  const getCard = async () => (await ask('payments', 'overview')).body.volume;
  expect(await getCard()).toBeCloseTo(received);

  // An invoice paid in an additional currency counts with its amount in the location's currency.
  const billed = { ...data.bills.find(isHere)!, id: 'in-dollars', amount: 100, altAmount: 108, altCurrencyCode: 'USD' };
  data.bills.push(billed);
  data.transactionsMoney.push({
    id: 'payment-in-dollars',
    date: new Date().toISOString(),
    type: 'INVOICE_PAYMENT_CARD',
    organizationRef,
    goods: 'Invoice',
    itemRef: billed.id,
    money: { amount: 108, currencyCode: 'USD', status: 'APPROVED' },
  });
  expect(await getCard()).toBeCloseTo(received + 100);

  const bills = data.bills
    .filter((bill) => isHere(bill) && !bill.voidDate)
    .map((bill) => ({ ...bill, createDate: bill.finalizeDate ?? bill.createDate }));
  const isPaid = ({ transaction }: (typeof bills)[number]) => transaction?.money?.status === 'APPROVED';
  const kinds = {
    paid: bills.filter(isPaid),
    unpaid: bills.filter((bill) => bill.finalizeDate && !isPaid(bill)),
    notReady: bills.filter(({ finalizeDate }) => !finalizeDate),
  };
  const [invoices, overview] = [(await ask('invoices', 'detailed')).body, (await ask('invoices', 'overview')).body];
  for (const [name, ofKind] of Object.entries(kinds)) {
    expect(ofKind.length).toBeGreaterThan(0);
    expect(readSeries(invoices.quantity[name])).toEqual(tally(ofKind));
    expect(readSeries(invoices.volume[name])).toEqual(tally(ofKind, (bill) => bill.amountWithUpcomingItems));
    expect(overview[name]).toBe(ofKind.filter(isThisMonth).length);
  }
});

test('counts current members, companies and active subscriptions', async () => {
  const members = data.memberships.filter((each) => isHere(each) && each.type === 'member');
  const companies = data.companies.filter(isHere);
  expect((await ask('community', 'overview')).body).toEqual({ users: members.length, companies: companies.length });
  expect((await ask('community', 'detailed')).body).toEqual({
    membersWithCompany: 4,
    membersWithoutCompany: members.length - 4,
    companiesWithMembers: {
      companies: [
        { title: 'Brightside Design', value: 3 },
        { title: 'Tidewater Architects', value: 1 },
      ],
      other: 0,
    },
  });

  const ahead = new Date(Date.now() + 40 * 86_400_000).toISOString();
  const tidewater = companies.find(({ title }) => title === 'Tidewater Architects');
  Object.assign(tidewater ?? {}, { planPeriod: 'MONTH', planPrice: 90, planDateStart: ahead });
  // Prices of other billing periods are converted to a monthly price.
  const brightside = companies.find(({ id }) => id === 'brightside');
  const planIntervalTerms = { planRef: 'plan-team', planTitle: 'Team', planWithAddonsPrice: 12 * 580 };
  const next = { planRef: 'plan-flex', planTitle: 'Flex', planWithAddonsPrice: 12 * 600 };
  Object.assign(brightside ?? {}, { planPeriod: 'YEAR', ...next, planIntervalTerms });
  expect((await ask('subscriptions', 'overview')).body).toEqual({ active: 2 });
  expect((await ask('subscriptions', 'detailed')).body).toEqual({
    plansActive: { members: 1, companies: 1 },
    membership: { plans: 1, total: members.length },
    company: { plans: 1, total: companies.length },
    plansByPeriod: [
      { period: 'MONTH', value: 1 },
      { period: 'YEAR', value: 1 },
    ],
    plansByTemplate: {
      custom: 0,
      plans: [
        { title: 'Flex', value: 1 },
        { title: 'Team', value: 1 },
      ],
      other: 0,
    },
    plansByVolume: {
      custom: 0,
      plans: [
        { title: 'Team', value: 580 },
        { title: 'Flex', value: 120 },
      ],
      other: 0,
    },
  });
});

test('assigns rooms and desks to a company until its plan ends, and shows the dates only to administrators', async () => {
  const read = async (client: TestClient) => {
    const { rooms } = (await client('GET', `/rooms/v1.0?organizationRef=${organizationRef}`)).body;
    return rooms.find(({ title }: { title: string }) => title === 'Chart Room')?.companies;
  };
  const daniel = await server.signIn('daniel@example.com');
  const brightside = data.companies.find(({ id }) => id === 'brightside');
  expect(await read(anna)).toEqual([
    { id: 'brightside', title: 'Brightside Design', subscription: { startDate: brightside?.planDateStart } },
  ]);
  expect(await read(daniel)).toEqual([{ id: 'brightside', title: 'Brightside Design' }]);

  const resources = [...data.rooms, ...data.desks].filter(isHere);
  const held = resources.filter(({ companies = [] }) => companies.length > 0).length;
  expect(held).toBeGreaterThan(1);
  expect((await ask('occupancy', 'overview')).body.occupancy).toBeCloseTo((100 * held) / resources.length);

  await anna('DELETE', '/companies/v1.0/brightside/plan');
  expect(await read(anna)).toEqual([]);
  expect((await ask('occupancy', 'overview')).body).toEqual({ occupancy: 0 });
});
