/** @jest-environment node */
import { type StatisticsArea, statisticsPaths } from '@/data/records/statistics';
import { createSampleData } from '../../data/sampleData';
import { setPaymentStatus } from '../../money/gatewayPayments';
import { freezeDate, startTestServer, type TestClient } from '../../testClient';

/*
 * Sells, cancels and deletes through the API. Then compares the overview, the detailed statistics, the report and the
 * payment statistics with values written by hand.
 */

/** Already December in Hamburg, still November in London. */
const midnight = new Date('2026-11-30T23:30:00Z');
/**
 * Noon UTC is the same calendar day in Hamburg and London, so a sale made now is dated 10 November
 * in both.
 */
const november = new Date('2026-11-10T12:00:00Z');
/** When the statistics are requested. The overview covers December. */
const today = new Date('2026-12-20T12:00:00Z');

const hamburg = 'harbor-pier';
const london = 'old-town-studios';

/**
 * Replaced before each test. The helpers below read these three variables when they run, so they
 * must not be called while the test tables are being built.
 */
let server: Awaited<ReturnType<typeof startTestServer>>;
let ben: TestClient;
let anna: TestClient;

// The clock is frozen before the sample data is created and the server starts, so neither sees the
// real date.
beforeEach(async () => {
  freezeDate(november);
  server = await startTestServer(createSampleData());
  const { data } = server;
  // The sale made by the test must be the only record: `readReport` expects exactly one row, and
  // the invoice helpers take `bills[0]` as the invoice of that sale.
  for (const name of ['roomBookings', 'deskBookings', 'eventUsers', 'orders', 'bills', 'billItems'] as const)
    data[name] = [];
  data.transactionsMoney = [];
  // Remove the sample subscriptions, because they would be billed automatically.
  for (const payer of [...data.memberships, ...data.companies]) payer.planPeriod = null;
  // Turns the first sample event into the one that `ticket` buys and that the deletion case
  // removes by its id `party`. The price of 10 is where the expected `1, 10` and `EUR 10` come
  // from.
  Object.assign(data.events[0] ?? {}, { id: 'party', organizationRef: hamburg, creditsPrice: 2, moneyPrice: 10 });
  Object.assign(data.events[0] ?? {}, { isCreditsEnabled: true, isMoneyEnabled: true, maxAttendees: 10 });
  Object.assign(data.events[0] ?? {}, { startDate: '2026-12-10T17:00:00Z', endDate: '2026-12-10T20:00:00Z' });
  [anna, ben] = [await server.signIn('anna@example.com'), await server.signIn('ben@example.com')];
});
afterEach(() => jest.useRealTimers());

/**
 * Links the three steps of a test. The sell function returns it, a `Then` uses `path` to cancel
 * the sale, and the read functions use `area` and `organizationRef` to choose which statistics to
 * request.
 */
interface Sold {
  area: StatisticsArea;
  organizationRef: string;
  path: string;
}

/** Sends a purchase, and approves its payment if it goes through the gateway. Returns the path of the new record. */
async function send(client: TestClient, path: string, body: object) {
  const response = await client('POST', path, body);
  expect(response).toMatchObject({ status: 200 });
  // `paymentRequest` has to be taken out first, because the first remaining value of the response
  // is taken as the new record.
  const { paymentRequest, ...sold } = response.body;
  // Without the approval, the ledger would count the payment as 0, since it adds up nothing but
  // transactions with the status `APPROVED`.
  if (paymentRequest) setPaymentStatus(server.data, paymentRequest.id, 'APPROVED');
  const [record] = Object.values<{ id: string }>(sold);
  return `${path}/${record?.id}`;
}

/**
 * A sale that is still to be made. The tables are built when the module loads, before `beforeEach`
 * has set the server and clients, so they hold functions instead of results.
 */
type Sell = () => Promise<Sold>;

/**
 * Moves the clock right before the sale, overriding the time that the test has set. The clock then
 * stays in November until a later step moves it.
 */
const inNovember =
  (sell: Sell): Sell =>
  () => {
    jest.setSystemTime(november);
    return sell();
  };

/**
 * Books one hour on 10 December for Ben. `room-2` costs EUR 24 or 4 credits for that hour,
 * `room-6` in London GBP 21.6. Free bookings in Hamburg need `room-1`. Anna sends bookings paid
 * outside the app, although Ben remains their owner.
 */
const room =
  (payment: string, organizationRef = hamburg): Sell =>
  async () => {
    const ofHamburg = payment === 'FREE' ? 'room-1' : 'room-2';
    const roomBooking = {
      roomRef: organizationRef === hamburg ? ofHamburg : 'room-6',
      dateStart: Date.parse('2026-12-10T10:00:00Z'),
      dateEnd: Date.parse('2026-12-10T11:00:00Z'),
      userRefOwner: 'user-ben',
      paymentType: `PAYMENT_TYPE_${payment}`,
    };
    const path = await send(payment === 'EXTERNAL' ? anna : ben, '/room_bookings/v1.0', { roomBooking });
    return { area: 'rooms', organizationRef, path };
  };

const desk =
  (payment: string): Sell =>
  async () => {
    // 23:00 UTC on 9 December is midnight in Hamburg, so the desk is booked for 10 December.
    const deskBooking = { deskRef: 'desk-1', startDate: '2026-12-09T23:00:00Z', seats: 1 };
    const path = await send(ben, '/desk_bookings/v1.1', {
      deskBooking: { ...deskBooking, paymentType: `PAYMENT_TYPE_${payment}` },
    });
    return { area: 'desks', organizationRef: hamburg, path };
  };

const ticket =
  (payment: string): Sell =>
  async () => {
    const path = await send(ben, '/event_users/v1.0', {
      eventUser: { eventRef: 'party', paymentType: `PAYMENT_TYPE_${payment}` },
    });
    return { area: 'events', organizationRef: hamburg, path };
  };

/**
 * Orders two pieces at EUR 25. The expected card `1, 50` shows that the order counts once,
 * whatever its quantity, while the volume covers both pieces.
 */
const order =
  (payment: string): Sell =>
  async () => {
    const [product] = server.data.products;
    const serviceApplication = { serviceRef: product?.id, serviceOptionRef: product?.options[0]?.id, quantity: 2 };
    const path = await send(ben, '/service_applications/v1.0', {
      serviceApplication: { ...serviceApplication, paymentType: `PAYMENT_TYPE_${payment}` },
    });
    return { area: 'shop', organizationRef: hamburg, path };
  };

/**
 * What happens between the sale and the request for statistics. It may move the clock, because the
 * test sets it to `today` afterwards.
 */
type Then = (sold: Sold) => unknown;

const kept: Then = () => undefined;
const canceledAt =
  (date: string): Then =>
  ({ path }) => {
    jest.setSystemTime(new Date(date));
    return anna('DELETE', path);
  };
/**
 * Nine days before the booked 10 December, early enough for a refund. It is also later than both
 * possible sale times, so a sale from November gets its refund in the next month.
 */
const canceled = canceledAt('2026-12-01T08:00:00Z');
/** Too late for a refund. */
const late = canceledAt('2026-12-10T09:30:00Z');
/**
 * Deletes the room, desk or event itself and leaves the sale alone. 15 December is after the
 * booked day, so the sale has already been used by then.
 */
const deleted =
  (path: string): Then =>
  async () => {
    jest.setSystemTime(new Date('2026-12-15T12:00:00Z'));
    expect(await anna('DELETE', path)).toMatchObject({ status: 200 });
  };
/**
 * Issues the invoice at the current time of the clock, which becomes its date in the statistics.
 * `skipAutoCharge` leaves it unpaid, so that paying stays a separate step. Requires an earlier
 * sale with `USER_BILL`, as there is no invoice otherwise.
 */
const issued = async () => {
  const [bill] = server.data.bills;
  Object.assign(bill ?? {}, { isActive: false });
  await anna('POST', `/bills/v1.0/${bill?.id}/finalize`, { skipAutoCharge: true });
};
const voided: Then = async () => {
  await issued();
  expect(await anna('PUT', `/bills/v1.1/${server.data.bills[0]?.id}/void`)).toMatchObject({ status: 200 });
};
const issuedAndCanceled: Then = async (sold) => {
  await issued();
  await canceled(sold);
};

/**
 * The order matters: cancelling after the payment leaves the paid invoice as it is and adds a
 * refund invoice of EUR -24. That one is neither `unpaid` nor `paid` in the statistics, because
 * its amount is not above 0, but the report lists it.
 */
const paidAndCanceled: Then = async (sold) => {
  await issued();
  await anna('POST', `/bills/v1.0/${server.data.bills[0]?.id}/pay`, { paymentType: 'PAYMENT_TYPE_EXTERNAL' });
  await canceled(sold);
};

type Series = { date: string; value: number }[];

/**
 * Writes a value of 24 on 1 December as `2026-12-01 EUR 24`. Days with 0 are dropped, so a payment
 * and its refund on the same day leave no text.
 */
const listDays = (name: string, series: Series) =>
  series.flatMap(({ date, value }) => (value === 0 ? [] : `${date} ${name} ${value}`));

const ask = async (area: StatisticsArea, kind: string, organizationRef: string) =>
  (await anna('GET', `${statisticsPaths[area]}/analytics/${kind}?organizationRef=${organizationRef}`)).body;

async function readCard({ area, organizationRef }: Sold) {
  // Everything except `period` and `volume` is treated as a count, so a further field in the
  // overview would change the text and fail the tests.
  const { period, volume, ...counts } = await ask(area, 'overview', organizationRef);
  return `${Object.values(counts)}, ${volume}`;
}

async function readPage({ area, organizationRef }: Sold) {
  const { volume, bookingsByPaymentType, ticketsByPaymentType, ordersByPaymentType } = await ask(
    area,
    'detailed',
    organizationRef,
  );
  // The name of this field depends on the area: bookings for rooms and desks, tickets for events,
  // orders for the shop.
  const counts: Record<string, Series> = bookingsByPaymentType ?? ticketsByPaymentType ?? ordersByPaymentType;
  return [
    ...Object.entries(counts).flatMap(([name, series]) => listDays(name, series)),
    ...volume.flatMap(({ currency, values }: { currency: string; values: Series }) => listDays(currency, values)),
  ].join(', ');
}

async function readPayments({ area, organizationRef }: Sold) {
  const { volume } = await ask('payments', 'detailed', organizationRef);
  return volume
    .flatMap((each: Record<string, Series> & { currency: string }) => listDays(each.currency, each[area] ?? []))
    .join(', ');
}

/** Reads the report columns about the sale itself: date, cancellation and payment. */
async function readReport({ area, organizationRef }: Sold) {
  // The desk report is requested with plain dates, the others with timestamps. Both ranges span
  // November and December, so the row is found whichever month the sale counts in.
  const range = area === 'desks' ? ['2026-11-01', '2026-12-31'] : ['2026-11-01T00:00:00Z', '2027-01-01T00:00:00Z'];
  const [startDate = '', endDate = ''] = range;
  const query = new URLSearchParams({ startDate, endDate, locale: 'en-GB', organizationRef });
  const { body } = await anna('GET', `${statisticsPaths[area]}/analytics/report?${query}`);
  // Splits the CSV by hand. This works as long as every cell is quoted and none contains `","`.
  // The first line supplies the column names.
  const [heads = [], ...rows] = body
    .trim()
    .split('\r\n')
    .map((line: string) => line.replace(/^\uFEFF?"|"$/g, '').split('","'));
  // Cancelled sales must be listed too, even when fully refunded, so one row is expected in every
  // case.
  expect(rows).toHaveLength(1);
  // A column that the area's report lacks gives `undefined`, which the filter below removes.
  // `Date` has to exist, because it is sliced without a check.
  const read = (head: string) => rows[0][heads.indexOf(head)];
  // `01/12/2026` becomes `2026-12-01`. Cells are text, and the text `0` is truthy, so a full
  // refund still appears as `EUR 0` or `0 credits`.
  return [
    read('Date').slice(0, 10).split('/').reverse().join('-'),
    read('Canceled') && 'canceled',
    read('Currency') && `${read('Currency')} ${read('Amount')}`,
    read('Credits') && `${read('Credits')} credits`,
    read('Day Passes') && `${read('Day Passes')} day passes`,
  ]
    .filter(Boolean)
    .join(', ');
}

type Said = [day: string, card: string, page: string, report: string, payments: string];

// For EUR 24 paid on 10 November and refunded on 1 December, the sale retains 24 - 24 = 0 and
// disappears from card and page. The payments keep both movements on their own days. A booking
// cancelled too late also has a `deleteDate`, but retains 24 and therefore still counts.
test.each<[what: string, sell: Sell, then: Then, ...said: Said]>([
  ['a free booking', room('FREE'), kept, '2026-12-01', '1, 0', 'free 1', '', ''],
  ['a cancelled free booking', room('FREE'), canceled, '2026-12-01', '0, 0', '', 'canceled', ''],
  ['a booking paid with credits', room('CREDITS_PERSONAL'), kept, '2026-12-01', '1, 0', 'credits 1', '4 credits', ''],
  [
    'a cancelled booking with refunded credits',
    room('CREDITS_PERSONAL'),
    canceled,
    '2026-12-01',
    '0, 0',
    '',
    'canceled, 0 credits',
    '',
  ],
  [
    'a booking cancelled too late to refund credits',
    room('CREDITS_PERSONAL'),
    late,
    '2026-12-01',
    '1, 0',
    'credits 1',
    'canceled, 4 credits',
    '',
  ],
  [
    'a booking paid with a day pass',
    desk('DAY_PASSES_PERSONAL'),
    kept,
    '2026-12-01',
    '1, 0',
    'dayPasses 1',
    '1 day passes',
    '',
  ],
  [
    'a cancelled booking with a refunded day pass',
    desk('DAY_PASSES_PERSONAL'),
    canceled,
    '2026-12-01',
    '0, 0',
    '',
    'canceled, 0 day passes',
    '',
  ],
  ['an online payment', room('PAYPAL'), kept, '2026-12-01', '1, 24', 'paymentGateway 1, EUR 24', 'EUR 24', 'EUR 24'],
  ['a refunded online payment', room('PAYPAL'), canceled, '2026-12-01', '0, 0', '', 'canceled, EUR 0', ''],
  [
    'an online payment refunded a month later',
    inNovember(room('PAYPAL')),
    canceled,
    '2026-11-10',
    '0, 0',
    '',
    'canceled, EUR 0',
    'EUR 24, 2026-12-01 EUR -24',
  ],
  [
    'an online payment for a booking cancelled too late for a refund',
    room('PAYPAL'),
    late,
    '2026-12-01',
    '1, 24',
    'paymentGateway 1, EUR 24',
    'canceled, EUR 24',
    'EUR 24',
  ],
  ['an invoiced booking', room('USER_BILL'), kept, '2026-12-01', '1, 24', 'invoices 1, EUR 24', 'EUR 24', ''],
  [
    'an invoiced booking cancelled before the invoice was issued',
    room('USER_BILL'),
    canceled,
    '2026-12-01',
    '0, 0',
    '',
    'canceled, EUR 0',
    '',
  ],
  [
    'an invoiced booking cancelled after the invoice was issued',
    room('USER_BILL'),
    issuedAndCanceled,
    '2026-12-01',
    '0, 0',
    '',
    'canceled, EUR 0',
    '',
  ],
  ['a booking on a voided invoice', room('USER_BILL'), voided, '2026-12-01', '1, 0', 'invoices 1', 'EUR 0', ''],
  [
    'a booking paid outside the app',
    room('EXTERNAL'),
    kept,
    '2026-12-01',
    '1, 24',
    'externalPayment 1, EUR 24',
    'EUR 24',
    'EUR 24',
  ],
  [
    'a cancelled booking paid outside the app, which the app cannot refund',
    room('EXTERNAL'),
    canceled,
    '2026-12-01',
    '1, 24',
    'externalPayment 1, EUR 24',
    'canceled, EUR 24',
    'EUR 24',
  ],
  [
    'a booking in London, where it is still November',
    room('EXTERNAL', london),
    kept,
    '2026-11-30',
    '0, 0',
    'externalPayment 1, GBP 21.6',
    'GBP 21.6',
    'GBP 21.6',
  ],
  [
    'an invoiced booking in London',
    room('USER_BILL', london),
    kept,
    '2026-11-30',
    '0, 0',
    'invoices 1, GBP 21.6',
    'GBP 21.6',
    '',
  ],
  [
    'an online payment for a deleted room',
    room('PAYPAL'),
    deleted('/rooms/v1.0/room-2'),
    '2026-12-01',
    '1, 24',
    'paymentGateway 1, EUR 24',
    'EUR 24',
    'EUR 24',
  ],
  [
    'an online payment for a deleted desk',
    desk('PAYPAL'),
    deleted('/desks/v1.1/desk-1'),
    '2026-12-01',
    '1, 15',
    'paymentGateway 1, EUR 15',
    'EUR 15',
    'EUR 15',
  ],
  [
    'an online payment for a deleted event',
    ticket('PAYPAL'),
    deleted('/events/v1.0/party'),
    '2026-12-01',
    '1, 10',
    'paymentGateway 1, EUR 10',
    'EUR 10',
    'EUR 10',
  ],
  [
    'an order of two pieces',
    order('PAYPAL'),
    kept,
    '2026-12-01',
    '1, 50',
    'paymentGateway 1, EUR 50',
    'EUR 50',
    'EUR 50',
  ],
])('statistics and reports agree on %s', async (_, sell, then, day, card, page, report, payments) => {
  jest.setSystemTime(midnight);
  const sold = await sell();
  await then(sold);
  jest.setSystemTime(today);
  // Removes just the expected day. An entry on another day keeps its date, so it fails the
  // comparison unless the table names that date, as it does for the refund a month later.
  const ofDay = (said: string) => said.replaceAll(`${day} `, '');
  expect({
    card: await readCard(sold),
    page: ofDay(await readPage(sold)),
    report: await readReport(sold),
    payments: ofDay(await readPayments(sold)),
  }).toEqual({ card, page, report: [day, report].filter(Boolean).join(', '), payments });
});

// Here the dates stay in the texts, because the date changes with the status: a draft counts on 10
// November, when it was created, and an issued invoice on 1 December.
test.each<[what: string, then: Then, card: string, page: string, report: string]>([
  ['a draft', kept, '0 paid, 0 unpaid, 0 notReady', '2026-11-10 notReady 1', ''],
  ['an issued invoice', issued, '0 paid, 1 unpaid, 0 notReady', '2026-12-01 unpaid 1', '01/12/2026 EUR 24 Unpaid'],
  [
    'a paid invoice and its refund invoice',
    paidAndCanceled,
    '1 paid, 0 unpaid, 0 notReady',
    '2026-12-01 paid 1',
    '01/12/2026 EUR 24 Paid,01/12/2026 EUR -24 Unpaid',
  ],
  ['a voided invoice', voided, '0 paid, 0 unpaid, 0 notReady', '', '01/12/2026 EUR 24 Voided'],
])('statistics and reports agree on the date and status of %s', async (_, then, card, page, report) => {
  const sold = await inNovember(room('USER_BILL'))();
  // 23:30 UTC is already 1 December in Hamburg, so an invoice issued now must move from November
  // to December.
  jest.setSystemTime(midnight);
  await then(sold);
  jest.setSystemTime(today);

  const { period, ...counts } = await ask('invoices', 'overview', hamburg);
  const { quantity } = await ask('invoices', 'detailed', hamburg);
  // December in Hamburg time, which is one hour ahead of UTC. The draft from 10 November lies
  // outside it.
  const range = new URLSearchParams({ startDate: '2026-11-30T23:00:00Z', endDate: '2026-12-31T23:00:00Z' });
  const { body } = await anna('GET', `/bills/v1.0/analytics/report?organizationRef=${hamburg}&locale=en-GB&${range}`);
  const [, ...rows] = body.trim().split('\r\n');
  // The report is read by position: the third to sixth cells are date, amount, currency and
  // status. Several invoices are joined by a comma without a space, as in the case with the refund
  // invoice.
  expect({
    card: Object.entries(counts)
      .map(([state, count]) => `${count} ${state}`)
      .join(', '),
    page: Object.entries<Series>(quantity)
      .flatMap(([state, series]) => listDays(state, series))
      .join(', '),
    report: rows
      .map((row: string) => row.slice(1, -1).split('","'))
      .map(
        ([, , date = '', amount, currency, status]: string[]) => `${date.slice(0, 10)} ${currency} ${amount} ${status}`,
      )
      .join(),
  }).toEqual({ card, page, report });
});
